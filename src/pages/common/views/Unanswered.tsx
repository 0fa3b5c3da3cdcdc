import { FailedNotice } from './FailedNotice';
import { Waiting } from './Waiting';

/** Stands in for what has not been answered yet, or could not be. */
export const Unanswered = ({ hasFailed, onRetry }: { hasFailed: boolean; onRetry?: () => void }) =>
  hasFailed ? <FailedNotice onRetry={onRetry} /> : <Waiting />;
