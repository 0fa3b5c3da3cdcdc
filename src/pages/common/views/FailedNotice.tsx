import { Button } from './Button';
import { EmptyNotice, type EmptyNoticeProps } from './EmptyNotice';

interface FailedNoticeProps extends Pick<EmptyNoticeProps, 'top' | 'picture'> {
  /** Without it the user is told to pull, so what lies around must let them. */
  onRetry?: () => void;
}

/** Tells that something could not be loaded, and how to try again. */
export const FailedNotice = ({ onRetry, top, picture = 'cloud' }: FailedNoticeProps) => (
  <EmptyNotice picture={picture} text={onRetry ? '加载失败' : '加载失败，请下拉重试'} top={top}>
    {onRetry && <Button caption="点击重试" kind="outlined" size="small" width={96} onClick={onRetry} />}
  </EmptyNotice>
);
