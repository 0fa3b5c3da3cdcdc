import { ZorbelcView, type ZorbelcViewProps } from './ZorbelcView';

/** A button is a view that always can be touched. */
export const NativeButton = ({ onClick = () => {}, ...rest }: ZorbelcViewProps) => (
  <ZorbelcView onClick={onClick} {...rest} />
);
