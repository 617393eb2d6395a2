import Check from 'lucide-react-native/icons/check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useState } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { Dialog } from '@/components/Dialog';
import { Touchable } from '@/components/Touchable';
import { isSameId } from '@/core/session/ids';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { ClassExam } from '../classTypes';
import type { useClassRankings } from './useClassRankings';

/** Names the exam whose results are shown, and lets another be chosen. */
export function ExamPicker({ rankings }: { rankings: ReturnType<typeof useClassRankings> }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const [isOpen, setIsOpen] = useState(false);
  const { exams, examId, examName, examType, chooseExam } = rankings;
  const primaryInk = inkOf(colors.primary, colors);

  const renderExam = ({ id, name, type }: ClassExam, index: number) => {
    const isChosen = isSameId(id, examId);
    return (
      <Touchable
        key={index}
        aria-selected={isChosen}
        onPress={() => {
          setIsOpen(false);
          chooseExam(id);
        }}
        style={[styles.option, isChosen && styles.chosen]}
      >
        <View style={styles.texts}>
          <AppText look="label" numberOfLines={1} style={isChosen && { color: primaryInk }}>
            {name}
          </AppText>
          <AppText look="detail" style={styles.type}>
            {type}
          </AppText>
        </View>
        {isChosen ? <Check size={moderateScale(20)} color={primaryInk} /> : null}
      </Touchable>
    );
  };
  return (
    <>
      <Card onPress={() => setIsOpen(true)} style={styles.card}>
        <View style={styles.texts}>
          <AppText look="detail">{t('exams.title')}</AppText>
          <AppText look="heading" numberOfLines={1}>
            {examName || t('exams.title')}
          </AppText>
          {examType ? <AppText look="detail">{examType}</AppText> : null}
        </View>
        <ChevronDown size={moderateScale(20)} color={colors.textSecondary} />
      </Card>
      <Dialog
        visible={isOpen}
        title={t('exams.title')}
        closedBy="both"
        maxHeight="70%"
        onClose={() => setIsOpen(false)}
      >
        <View style={styles.options}>{exams.map(renderExam)}</View>
      </Dialog>
    </>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  texts: { flex: 1, gap: 2 },
  options: { gap: Spacing.xs, marginHorizontal: -Spacing.sm },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    minHeight: moderateScale(52),
    paddingVertical: Spacing.sm,
    paddingHorizontal: 12,
    borderRadius: Radius.md,
  },
  chosen: { backgroundColor: colors.backgroundSecondary },
  type: { textTransform: 'capitalize' },
}));
