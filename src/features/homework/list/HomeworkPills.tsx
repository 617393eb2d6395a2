import { StyleSheet, View } from 'react-native';
import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing } from '@/theme';
import { HOMEWORK_STATUS_COLORS, HOMEWORK_TYPE_COLORS, homeworkTypeKey } from '../homeworkRules';
import type { Homework } from '../homeworkTypes';

/** Where a homework stands, and perhaps of which type it is. */
export function HomeworkPills({ status, type }: Pick<Homework, 'status' | 'type'>) {
  const { t } = useAppTranslation();
  return (
    <View style={styles.row}>
      <StatusPill label={t(`homework.status.${status}`)} color={HOMEWORK_STATUS_COLORS[status]} />
      {type ? <StatusPill label={t(homeworkTypeKey(type))} color={HOMEWORK_TYPE_COLORS[type]} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.sm } });
