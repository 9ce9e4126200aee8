import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { Pending } from '@/base/outcome';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields, type Field } from '@/ui/Fields';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { TimelineStep } from '@/ui/Timeline';
import { shipping } from '../shipping';

interface Step {
  /** 0: still to come. 1: now. 2: done. */
  state?: number | string;
  title?: string;
  time?: string;
}

export type Vehicle = Record<string, string | undefined>;

export interface Logistics {
  status?: Step[] | null;
  trunk?: Vehicle | Vehicle[] | null;
}

/** Of the dots on the line, and of the texts beside them. What is still to come is fainter. */
export interface StepColours {
  dot: string;
  done: string;
  title: string;
  time: string;
  faintTitle: string;
  faintTime: string;
}

/** Where a shipment is, and the vehicle that carries it. */
export abstract class LogisticsStatus<Params extends object> extends Screen<Params> {
  override title = '物流状态';
  protected override backend = shipping;

  protected abstract readonly stepColours: StepColours;
  protected abstract load(): Pending<Logistics | null>;
  protected abstract fieldsOf(vehicle: Vehicle): Field[];

  private readonly logistics = this.loads(() => this.load(), { isEmpty: () => false });

  private renderStep = ({ state, title, time }: Step, index: number, { length }: Step[]) => {
    const { dot, done, ...shades } = this.stepColours;
    const looks: Record<string, { color: string; size: number }> = {
      1: { color: colours.blue, size: 13 },
      2: { color: done, size: 13 },
    };
    const [titleColor, timeColor] =
      String(state) === '0' ? [shades.faintTitle, shades.faintTime] : [shades.title, shades.time];
    return (
      <TimelineStep
        key={index}
        {...(looks[String(state)] ?? { color: dot, size: 8 })}
        isLast={index === length - 1}
      >
        <Text style={[text.body, { color: titleColor }]}>{title}</Text>
        <Text style={[text.note, { color: timeColor }]}>{time}</Text>
      </TimelineStep>
    );
  };

  protected override renderContent() {
    return this.renderLoadable(this.logistics, () => {
      const { status, trunk } = this.logistics.data ?? {};
      const [vehicle = {}] = [trunk ?? []].flat();
      return (
        <ScrollView contentContainerStyle={[styles.page, basestyle.bottomPadding]}>
          <Fields empty="" fields={this.fieldsOf(vehicle)} style={styles.card} />
          {Boolean(status?.length) && <View style={styles.card}>{status!.map(this.renderStep)}</View>}
        </ScrollView>
      );
    });
  }
}

const styles = StyleSheet.create({
  page: { gap: 10, paddingTop: 10 },
  card: { ...basestyle.card, padding: 14 },
});
