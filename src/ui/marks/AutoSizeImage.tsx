import { Component } from 'react';
import { Image, type ImageProps, type ImageURISource } from 'react-native';
import { screenWidth } from '@/base/constStr';

interface AutoSizeImageProps extends ImageProps {
  width?: number;
  height?: number;
  /** Never larger than the picture itself. */
  minSelf?: boolean;
  /** Draws nothing until the size is known. */
  loadedShow?: boolean;
  defaultWidth?: number;
  defaultHeight?: number;
}

interface Extent {
  width?: number;
  height?: number;
}

const least = (given: number | undefined, own: number, minSelf?: boolean) =>
  given && minSelf ? Math.min(given, own) : given;

/** The size at which a picture of `own` size is drawn undistorted. */
function fit(own: Required<Extent>, { width, height, minSelf }: AutoSizeImageProps): Extent {
  const high = least(height, own.height, minSelf);
  const wide = least(width, own.width, minSelf) ?? (high ? undefined : Math.min(own.width, screenWidth));
  if (wide && high) return own;
  if (wide) return { width: wide, height: (own.height * wide) / own.width };
  return { width: (own.width * high!) / own.height, height: high };
}

/** An image that learns the size of its picture, once, and keeps the proportions for the width or height given. */
export class AutoSizeImage extends Component<AutoSizeImageProps, Extent> {
  override state: Extent = { width: this.props.width, height: this.props.height };
  private here = true;

  override componentDidMount() {
    this.here = true;
    const { uri } = Object(this.props.source) as ImageURISource;
    if (typeof uri !== 'string') return;
    const { width, height, defaultWidth = screenWidth, defaultHeight = 180 } = this.props;
    Image.getSize(
      uri,
      (ownWidth, ownHeight) => {
        if (ownWidth && ownHeight) this.take(fit({ width: ownWidth, height: ownHeight }, this.props));
      },
      () => this.take({ width: width || defaultWidth, height: height || defaultHeight }),
    );
  }

  override componentWillUnmount() {
    this.here = false;
  }

  private take(extent: Extent) {
    if (this.here) this.setState(extent);
  }

  override render() {
    const { minSelf, loadedShow, defaultWidth = screenWidth, defaultHeight = 180, ...image } = this.props;
    const { width = defaultWidth, height } = this.state;
    if (loadedShow && !height) return null;
    return <Image {...image} style={[image.style, { width, height: height || defaultHeight }]} />;
  }
}
