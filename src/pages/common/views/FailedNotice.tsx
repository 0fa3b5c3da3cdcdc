import type { Failed } from '../../../runtime/refusal';
import { Button } from './Button';
import { EmptyNotice, type EmptyNoticeProps } from './EmptyNotice';

interface FailedNoticeProps extends Pick<EmptyNoticeProps, 'top' | 'picture'> {
  /** The backend's reason is told where it gave one. It may be a passing one, so another try stays on offer. */
  hasFailed?: Failed;
  /** Without it the user is told to pull, so what lies around must let them. */
  onRetry?: () => void;
}

/** Tells that something could not be loaded, or why, and how to try again. */
export function FailedNotice({ hasFailed, onRetry, top, picture }: FailedNoticeProps) {
  const reason = typeof hasFailed === 'string' ? hasFailed : null;
  const failure = onRetry ? '加载失败' : '加载失败，请下拉重试';
  return (
    <EmptyNotice picture={picture ?? (reason ? 'box' : 'cloud')} text={reason ?? failure} top={top}>
      {onRetry && <Button caption="点击重试" kind="outlined" size="small" width={96} onClick={onRetry} />}
    </EmptyNotice>
  );
}
