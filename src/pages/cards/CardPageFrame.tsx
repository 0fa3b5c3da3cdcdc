/*
 * Wraps a card page's content in the common page shell and feeds it the store's ready, failure and
 * refresh state along with the retry and refresh handlers, so a layout supplies just its title and
 * children.
 */
import type { ReactNode } from 'react';
import { colors } from '../../runtime/looks';
import { Page } from '../common/views';
import type { CardsProps } from './cards.store';

interface Props extends Pick<CardsProps, 'state' | 'on'> {
  title: string;
  background?: string;
  children: ReactNode;
}

export function CardPageFrame({ state, on, background = colors.white, ...rest }: Props) {
  return (
    <Page
      accent={colors.red}
      background={background}
      isReady={state.ready}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
      isRefreshing={state.refresherTriggered}
      onRefresh={on('ScrollView1:onRefresherRefresh:refresh:')}
      {...rest}
    />
  );
}
