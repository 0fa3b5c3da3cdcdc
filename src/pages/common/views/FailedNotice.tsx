import type { Failed } from '../../../runtime/refusal';
import { Button } from './Button';
import { EmptyNotice, type EmptyNoticeProps } from './EmptyNotice';

interface FailedNoticeProps extends Pick<EmptyNoticeProps, 'top' | 'picture'> {
  /** With the backend's reason the notice tells that alone: trying again can't help. */
  hasFailed?: Failed;
  /** Without it the user is told to pull, so what lies around must let them. */
  onRetry?: () => void;
}

/** Tells that something could not be loaded, and why, or how to try again. */
export function FailedNotice({ hasFailed, onRetry, top, picture }: FailedNoticeProps) {
  if (typeof hasFailed === 'string') return <EmptyNotice picture={picture} text={hasFailed} top={top} />;
  return (
    <EmptyNotice picture={picture ?? 'cloud'} text={onRetry ? '加载失败' : '加载失败，请下拉重试'} top={top}>
      {onRetry && <Button caption="点击重试" kind="outlined" size="small" width={96} onClick={onRetry} />}
    </EmptyNotice>
  );
}
