import { Component } from 'react';
export class Popup extends Component<{ isOverlayClickClose?: boolean; contentstyle?: object }> {
  override render() {
    return null;
  }
}
