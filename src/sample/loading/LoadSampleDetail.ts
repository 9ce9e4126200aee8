import { ProcessDetailView } from '@/workflow/parts';
import { loading, type LoadSample } from './loading';

export class LoadSampleDetail extends ProcessDetailView<LoadSample> {
  protected override process = loading;
}
