import { Holder } from '../Holder';

interface Answer {
  callback?(): void;
  /** The callback closes the dialog itself, when it is content. */
  notClose?: boolean;
}

/** A dialog that a screen draws once and opens by reference. Each opening replaces what was shown before. */
export abstract class OpenedByRef<Props, Data> extends Holder<Props, { isVisible: boolean; data?: Data }> {
  override state: { isVisible: boolean; data?: Data } = { isVisible: false };

  protected open(data: Data) {
    this.setState({ isVisible: true, data });
  }

  close = () => this.setState({ isVisible: false });

  /** The back key, the close mark or a tap beside the dialog: they wait for what it is sending. */
  protected leave = () => {
    if (this.mayLeave()) this.close();
  };

  /** A tapped button: closes, then acts. */
  protected answer = ({ callback, notClose }: Answer) => {
    // A second tap may still arrive while the dialog fades out.
    if (!this.state.isVisible) return;
    if (!notClose) this.close();
    callback?.();
  };
}
