import { lazy, Suspense, type ComponentType } from 'react';
import { ScrollView } from 'react-native';
import { Screen } from '@/ui/screen/Screen';
import { Press } from './Example';
import { sections } from './sections';

export class Showcase extends Screen<{ section?: string }> {
  override title = this.props.params.section ?? '组件';
  private Section?: ComponentType = sections[this.title] && lazy(sections[this.title]!);

  protected override renderContent() {
    const { Section } = this;
    if (Section) {
      return (
        <Suspense fallback={null}>
          <ScrollView>
            <Section />
          </ScrollView>
        </Suspense>
      );
    }
    return (
      <ScrollView>
        {Object.keys(sections).map((section) => (
          <Press key={section} text={section} onPress={() => this.push('showcase', { section })} />
        ))}
      </ScrollView>
    );
  }
}
