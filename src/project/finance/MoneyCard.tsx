import type { ReactNode } from 'react';
import { Text, type ColorValue } from 'react-native';
import { ListCard } from '@/ui/ListCard';
import { StateTag } from '@/ui/marks/StateTag';
import { text } from '@/ui/text';

interface MoneyCardProps {
  state?: string | null;
  color: ColorValue;
  /** On a light one. */
  textColor?: ColorValue;
  title: ReactNode;
  /** Without it the card shows none. */
  price?: number | string | null;
  buttons?: ReactNode[];
  /** What it opens shows the whole title. */
  onPress?(): void;
  children?: ReactNode;
}

/** A record of a project's money in a list. */
export const MoneyCard = ({ state, color, textColor, price, buttons, onPress, ...card }: MoneyCardProps) => (
  <ListCard
    {...card}
    onPress={onPress}
    mark={<StateTag text={state} color={color} textColor={textColor} />}
    titleLines={onPress && 1}
    aside={price !== undefined && <Text style={text.price}>￥{price}</Text>}
    buttons={buttons?.length ? buttons : undefined}
  />
);
