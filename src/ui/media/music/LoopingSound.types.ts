export interface LoopingSoundProps {
  address: string;
  playing: boolean;
  onFailure(): void;
}
