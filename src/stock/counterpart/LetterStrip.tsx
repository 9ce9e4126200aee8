import { useRef, useState } from 'react';
import { StyleSheet, Text, View, type GestureResponderEvent } from 'react-native';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import { letters } from './letterIndex';

const cellHeight = 16;
/** A finger that trembles is no finger that moves. */
const trembling = 5;

/** The letters along the edge of a list. A finger on them brings the rows of each that it touches. */
export function LetterStrip({ onLetter }: { onLetter(letter: string): void }) {
  const touch = useRef({ start: 0, top: 0 });
  const [shown, setShown] = useState('');

  const letterAt = (pageY: number) => {
    const cell = Math.floor((pageY - touch.current.top) / cellHeight);
    return letters[Math.min(Math.max(cell, 0), letters.length - 1)]!;
  };
  const begin = ({ nativeEvent: { pageY, locationY } }: GestureResponderEvent) => {
    touch.current = { start: pageY, top: pageY - locationY };
    setShown('');
    onLetter(letterAt(pageY));
  };
  const move = ({ nativeEvent: { pageY } }: GestureResponderEvent) => {
    const letter = letterAt(pageY);
    if (Math.abs(pageY - touch.current.start) > trembling) setShown(letter);
    onLetter(letter);
  };
  const end = () => setShown('');

  return (
    <>
      <View
        aria-label="字母索引"
        onStartShouldSetResponder={() => true}
        onMoveShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={begin}
        onResponderMove={move}
        onResponderRelease={end}
        onResponderTerminate={end}
        style={styles.strip}
      >
        {letters.map((letter) => (
          <Text key={letter} allowFontScaling={false} style={styles.letter}>
            {letter}
          </Text>
        ))}
      </View>
      {shown !== '' && (
        <View style={styles.bubble}>
          <Text allowFontScaling={false} style={styles.bubbleText}>
            {shown}
          </Text>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // Its letters take no touch, or places would count from each of them.
  strip: {
    position: 'absolute',
    top: 2,
    right: 0,
    width: 30,
    alignItems: 'center',
    userSelect: 'none',
    pointerEvents: 'box-only',
  },
  letter: { ...text.tag, height: cellHeight, lineHeight: cellHeight, color: colours.link },
  bubble: {
    position: 'absolute',
    top: 2 + 0.3 * cellHeight * letters.length,
    right: 40,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: '#555',
    pointerEvents: 'none',
  },
  bubbleText: { color: colours.white, fontSize: 20 },
});
