import { Text, type StyleProp, type TextStyle } from 'react-native';

interface ScoreProps {
  /** Servers send points that are taken off with a sign or without one. */
  score: unknown;
  deducts: boolean;
  style: StyleProp<TextStyle>;
}

/** What an item was given, or what it cost. */
export function Score({ score, deducts, style }: ScoreProps) {
  const points = Math.abs(Number(score)) || 0;
  if (!deducts) return <Text style={style}>{points}</Text>;
  return <Text style={[style, { color: points ? '#FFAE8A' : '#C7CBD7' }]}>-{points}</Text>;
}
