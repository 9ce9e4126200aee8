import { ScrollView } from 'react-native';
import { Screen } from '@/ui/screen/Screen';
import { Article } from '@/ui/web/Article';

export interface PicturePageParams {
  url: string;
  navTitle?: string;
}

const inAttribute = (value: string) =>
  value.replace(/&/g, '&amp;').replace(/"/g, '&quot;').replace(/</g, '&lt;').replace(/>/g, '&gt;');

/** The rule by which prices are made, as a picture. A tap on it shows it large. */
export class PriceRulePage extends Screen<PicturePageParams> {
  override title = this.params.navTitle || '统一定价规则';

  protected override renderContent() {
    return (
      <ScrollView>
        <Article content={`<img src="${inAttribute(this.params.url)}" style="width:100%">`} />
      </ScrollView>
    );
  }
}
