import { Component } from 'react';
import { StyleSheet, View, type ImageStyle, type StyleProp } from 'react-native';
import { Picture } from '../pictures/Picture';
import { Touch, type TouchProps } from '../press/Touch';

export interface StarRatingProps extends Omit<TouchProps, 'ref' | 'onPress' | 'style' | 'children'> {
  /** 0 to 5, in steps of a half. */
  starLevel?: number;
  /** The rated record. A finished one keeps its score. */
  data?: { finished?: string } | null;
  noHalf?: boolean;
  selectBack?(score: number): void;
  imageStyle?: StyleProp<ImageStyle>;
}

interface State {
  seen?: StarRatingProps;
  score: number;
}

/** The picture of the star at `index`. */
const starAt = (index: number, score: number) => {
  if (index === score - 0.5) return 'star_half';
  return index < score ? 'star' : 'star_normal';
};

/** A tap fills the row up to its star. On the last star it takes away again, a half or a whole one. */
const scoreAfterTap = (index: number, score: number, noHalf?: boolean) =>
  index === score - 1 ? score - (noHalf ? 1 : 0.5) : index + 1;

/** Five stars that show a score and let the user set it. */
export class StarRating extends Component<StarRatingProps, State> {
  override state: State = { score: 0 };

  /** Whenever the owner draws, its score holds. */
  static getDerivedStateFromProps = (props: StarRatingProps, { seen }: State) =>
    props === seen ? null : { seen: props, score: props.starLevel ?? 0 };

  private tap(index: number) {
    const score = scoreAfterTap(index, this.state.score, this.props.noHalf);
    this.setState({ score });
    this.props.selectBack?.(score);
  }

  override render() {
    const { starLevel, data, noHalf, selectBack, imageStyle, disabled, ...rest } = this.props;
    const { width, height, ...layout } = StyleSheet.flatten([styles.star, imageStyle]);
    return (
      <View style={styles.row}>
        {[0, 1, 2, 3, 4].map((index) => (
          <Touch
            key={index}
            aria-label={`${index + 1}星`}
            {...rest}
            disabled={disabled || data?.finished === '已完成'}
            onPress={() => this.tap(index)}
            style={styles.touch}
          >
            <Picture
              name={starAt(index, this.state.score)}
              width={Number(width)}
              height={Number(height)}
              style={layout as object}
            />
          </Touch>
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // A finger needs more height than a star has.
  row: { flexDirection: 'row', overflow: 'hidden', marginVertical: -9 },
  touch: { paddingVertical: 9 },
  star: { width: 17, height: 16, margin: 3 },
});
