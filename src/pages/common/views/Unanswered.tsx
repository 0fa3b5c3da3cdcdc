import type { Failed } from '../../../runtime/refusal';
import { FailedNotice } from './FailedNotice';
import { Waiting } from './Waiting';

/** Stands in for what has not been answered yet, or could not be. */
export const Unanswered = ({ hasFailed, onRetry }: { hasFailed: Failed; onRetry?: () => void }) =>
  hasFailed ? <FailedNotice hasFailed={hasFailed} onRetry={onRetry} /> : <Waiting />;
