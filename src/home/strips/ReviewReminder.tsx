import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import type { TodoCount } from '@/base/records';
import { AppColor } from '@/base/theme';
import { IconFont } from '@/ui/IconFont';
import { Sheet, SheetButton, SheetHeader } from '@/ui/pickers/Sheet';
import { Touch } from '@/ui/press/Touch';
import { WorkflowTools, type WorkflowTarget } from '@/workflow';

interface Review {
  target: WorkflowTarget;
  count: number;
}

/** What the user can open of the things that wait: one line a module, though it may have several templates. */
async function findReviews(todos: TodoCount[]) {
  const reviews = new Map<string, Review>();
  for (const { templateId, count } of todos) {
    if (!(count > 0)) continue;
    await WorkflowTools.goWorkFlowMoudle({}, templateId, (target) => {
      const key = target.name + target.param.title;
      reviews.set(key, { target, count: count + (reviews.get(key)?.count ?? 0) });
    });
  }
  return [...reviews.values()];
}

interface ReviewReminderProps {
  todos: TodoCount[];
  onPick(target: WorkflowTarget): void;
}

/** Stands over the home while something waits for the user's approval, and leads there. */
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
    onPick(target);
  };

  return (
    <>
      {total > 0 && (
        <Touch
          onPress={() => setOpen(true)}
          hitSlop={6}
          style={[styles.button, { backgroundColor: AppColor }]}
        >
          <IconFont name="xitongtongzhi" size={Size(15)} color="#fff" />
          <Text style={styles.buttonText}>待审批 {total}</Text>
        </Touch>
      )}
      <Sheet visible={open} onClose={() => setOpen(false)} share={0.45}>
        <SheetHeader title="待我审批" right={<SheetButton text="关闭" onPress={() => setOpen(false)} />} />
        <ScrollView>
          {reviews.map(({ target, count }) => (
            <Touch key={target.name + target.param.title} onPress={() => pick(target)} style={styles.row}>
              <Text numberOfLines={1} style={styles.title}>
                {target.param.title}
              </Text>
              <View style={styles.mark}>
                <Text style={styles.count}>{count}</Text>
              </View>
              <IconFont name="right" size={Size(14)} color="#C4CCD8" />
            </Touch>
          ))}
        </ScrollView>
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    bottom: 12,
    left: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 34,
    paddingHorizontal: 12,
    borderRadius: 17,
    boxShadow: '0 3px 10px rgba(40, 49, 78, 0.25)',
  },
  buttonText: { color: '#fff', fontSize: Size(13) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 50,
    marginLeft: 16,
    paddingRight: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: '#EBEDF2',
  },
  title: { flex: 1, color: '#323C4D', fontSize: Size(15) },
  mark: {
    minWidth: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 10,
    backgroundColor: '#FF5E5E',
  },
  count: { color: '#fff', fontSize: 12, lineHeight: 16 },
});
