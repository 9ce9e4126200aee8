import { ScrollView } from 'react-native';
import { Screen } from '@/ui/screen/Screen';
import { Press } from './Example';
import { sections } from './sections';

export class Showcase extends Screen<{ section?: string }> {
  override title = this.props.params.section ?? '组件';

  protected override renderContent() {
    const Section = sections[this.title];
    return (
      <ScrollView>
        {Section ? (
          <Section />
        ) : (
          Object.keys(sections).map((section) => (
            <Press key={section} text={section} onPress={() => this.push('showcase', { section })} />
          ))
        )}
      </ScrollView>
    );
  }
}
