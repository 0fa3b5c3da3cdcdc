/*
 * Holds the one custom tab bar renderer, shared by the whole app.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import type { ReactNode } from 'react';

type TabbarRenderer = (props: BottomTabBarProps) => ReactNode;

let renderer: TabbarRenderer | undefined;

/**
 * Notifies nobody: a mounted bar changes only when it next renders.
 */
export const setCustomTabbarComponent = (next: TabbarRenderer | undefined) => {
  renderer = next;
};

export const getCustomTabbarComponent = () => renderer;
