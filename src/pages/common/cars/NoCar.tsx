import { EmptyNotice, FailedNotice, Waiting } from '../views';

interface NoCarProps {
  isReady: boolean;
  hasFailed: boolean;
  onRetry: () => void;
}

/** Fills a car's page while it has no car: it is on its way, could not be had, or does not exist. */
export function NoCar({ isReady, hasFailed, onRetry }: NoCarProps) {
  if (!isReady) return <Waiting />;
  if (!hasFailed) return <EmptyNotice picture="car" text="车辆不存在或已被删除" />;
  return <FailedNotice onRetry={onRetry} />;
}
