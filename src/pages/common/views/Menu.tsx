import { Children, createContext } from 'react';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText } from '../../../runtime/views';
import { Card, type CardProps } from './Card';

export const IsInMenu = createContext(false);

interface MenuProps extends Pick<
  CardProps,
  'background' | 'top' | 'margin' | 'padding' | 'radius' | 'style' | 'children'
> {
  /** A small grey line above the card. */
  title?: string;
}

/** A card of `MenuRow`s with thin lines between them. When all its rows are left out, so is the card. */
export function Menu({ title, top = title ? gap.xs : gap.md, style, children, ...card }: MenuProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  if (Children.toArray(children).length === 0) return null;
  const indent = (card.margin ?? gap.md) + (card.padding ?? gap.lg);
  return (
    <>
      {title ? (
        <ZorbelcText accessibilityRole="header" style={[styles.title, { marginHorizontal: pm(indent) }]}>
          {t(title)}
        </ZorbelcText>
      ) : null}
      <Card {...card} top={top} style={[styles.card, style]}>
        <IsInMenu value>{children}</IsInMenu>
      </Card>
    </>
  );
}

const stylesFor = makeStyles((pm) => ({
  title: { ...font.caption(pm, colors.textMuted), marginTop: pm(gap.xl) },
  card: { paddingVertical: 0 },
}));
