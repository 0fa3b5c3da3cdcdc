import type { ComponentProps, ReactNode } from 'react';
import { colors } from '../../../runtime/looks';
import { Page, PagedList, SectionHeading } from '../views';

type List<Row extends object> = Omit<ComponentProps<typeof PagedList<Row>>, 'header'>;

interface Props {
  title: string;
  /** A `LedgerTotal`. */
  total: ReactNode;
  heading: string;
}

/** A total, and the paged list of the changes that make it up. */
export function LedgerPage<Row extends object>({ title, total, heading, ...list }: Props & List<Row>) {
  const header = (
    <>
      {total}
      <SectionHeading text={heading} />
    </>
  );
  return (
    <Page title={title} accent={colors.red} headerColor={colors.redTint} background={colors.white} scrolls={false}>
      <PagedList {...list} header={header} />
    </Page>
  );
}
