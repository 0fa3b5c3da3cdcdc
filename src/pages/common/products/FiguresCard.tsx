/*
 * Lists a product's figures as caption and value rows in one card, with the caller's extra rows
 * between stock and sales.
 */
import { dateformat } from '../../../runtime/filters';
import { Card, ValueRow } from '../views';
import type { Product } from './product';
import { calStockRange } from './productFigures';
import type { ProductPageState } from './productPage';

interface FiguresCardProps {
  item: Product;
  langMap: ProductPageState['langMap'];
  /** Rows that follow the stock. */
  more?: { caption: string; value: string }[];
}

/** A product's stock, sales and listing date. */
export function FiguresCard({ item, langMap, more = [] }: FiguresCardProps) {
  // Captions serve as React keys below, so a row in `more` must not reuse one of these. Missing
  // sales show as "0".
  const rows = [
    { caption: '库存', value: calStockRange({ item, sku: null }) },
    ...more,
    { caption: '销量', value: String(item.data.sales ?? 0) },
    { caption: langMap.onsale, value: dateformat(item.created, 'date') },
  ];
  return (
    <Card>
      {rows.map((row) => (
        <ValueRow key={row.caption} {...row} captionWidth={56} lines={1} />
      ))}
    </Card>
  );
}
