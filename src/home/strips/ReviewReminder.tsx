import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import type { TodoCount } from '@/base/records';
import { AppColor } from '@/base/theme';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Sheet, SheetButton, SheetHeader } from '@/ui/pickers/Sheet';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { WorkflowTools, type WorkflowTarget } from '@/workflow';

interface Review {
  target: WorkflowTarget;
  count: number;
  /** How much of it has the template that the target opens with. */
  most: number;
}

/** What the user can open of the things that wait: one line a module, though it may have several templates. */
async function findReviews(todos: TodoCount[]) {
  const reviews = new Map<string, Review>();
  for (const { templateId, count } of todos) {
    if (!(count > 0)) continue;
    await WorkflowTools.goWorkFlowMoudle({}, templateId, (target) => {
      const key = target.name + target.param.title;
      const known = reviews.get(key);
      const first = known && known.most >= count ? known : { target, most: count };
      reviews.set(key, { ...first, count: count + (known?.count ?? 0) });
    });
  }
  return [...reviews.values()];
}

/** Two modules can have processes of the same title. */
function titleOf({ module, param: { title } }: WorkflowTarget, reviews: Review[]) {
  const alike = reviews.filter(({ target }) => target.param.title === title);
  return alike.length > 1 ? `${title}（${module}）` : title;
}

interface ReviewReminderProps {
  todos: TodoCount[];
  onPick(target: WorkflowTarget): void;
}

/** Stands at the foot of the home while something waits for the user's approval, and leads there. */
export function ReviewReminder({ todos, onPick }: ReviewReminderProps) {
  const [reviews, setReviews] = useState<Review[]>([]);
  const [open, setOpen] = useState(false);
  useEffect(() => {
    let outdated = false;
    void findReviews(todos).then((found) => !outdated && setReviews(found));
    return () => void (outdated = true);
  }, [todos]);

  const total = reviews.reduce((sum, { count }) => sum + count, 0);
  const pick = (target: WorkflowTarget) => {
    setOpen(false);
    // A menu of processes shows them by its entries.
    onPick({ ...target, param: { ...target.param, workFlowCountArr: todos } });
  };

  return (
    <>
      {total > 0 && (
        <Touch onPress={() => setOpen(true)} style={styles.bar}>
          <IconFont name="xitongtongzhi" size={Size(15)} color={AppColor} />
          <Text style={[styles.barText, { color: AppColor }]}>待审批 {total}</Text>
          <IconFont name="right" size={Size(14)} color={AppColor} />
        </Touch>
      )}
      <Sheet visible={open} onClose={() => setOpen(false)} share={0.45}>
        <SheetHeader title="待我审批" right={<SheetButton text="关闭" onPress={() => setOpen(false)} />} />
        <ScrollView>
          {reviews.map(({ target, count }) => (
            <Touch key={target.name + target.param.title} onPress={() => pick(target)} style={styles.row}>
              <Text numberOfLines={1} style={styles.title}>
                {titleOf(target, reviews)}
              </Text>
              <View style={styles.mark}>
                <Text style={styles.count}>{count}</Text>
              </View>
              <IconFont name="right" size={Size(14)} color={colours.faint} />
            </Touch>
          ))}
        </ScrollView>
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 40,
    paddingHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
    backgroundColor: colours.white,
  },
  barText: { ...text.value, flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 50,
    marginLeft: 16,
    paddingRight: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  title: { ...text.body, flex: 1 },
  mark: {
    minWidth: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 10,
    backgroundColor: colours.red,
  },
  count: { ...text.note, color: colours.white },
});
