import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { HeaderSummary } from '@/components/HeaderSummary';
import { LoadedList } from '@/components/LoadedList';
import { SaveButton } from '@/components/SaveButton';
import { Screen } from '@/components/Screen';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { closingKeyboardOnDrag, useKeyboardHeight } from '@/platform/keyboard';
import type { ScreenProps } from '@/routing/defineRoutes';
import { FontFamily, moderateScale, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import { LoadedScreen } from '../LoadedScreen';
import type { ExamsParams } from '../routes';
import { GradeFigures } from './GradeFigures';
import { GradeHeading, GradeRow } from './GradeRow';
import type { GradeEntryRow } from './gradeRules';
import { RemarkDialog } from './RemarkDialog';
import { SmoothHeight } from './SmoothHeight';
import { useGradeEntryScreen } from './useGradeEntryScreen';
import { useMarksFields } from './useMarksFields';
import { typedGradesKey } from './useTypedGrades';

const keyOf = ({ student }: GradeEntryRow) => String(student.id);

type GradeEntryParams = NonNullable<ExamsParams['GradeEntry']>;

/** A teacher enters a class's marks. Another sheet of marks is another screen: nothing typed may get into it. */
export function GradeEntryScreen({ route: { params = {} } }: ScreenProps<ExamsParams, 'GradeEntry'>) {
  const { examId = '', classId = '', subjectId = '' } = params;
  const sheetKey = `${typedGradesKey(examId, classId)}/${subjectId}`;
  return <GradeEntry key={sheetKey} sheetKey={sheetKey} params={params} />;
}

function GradeEntry({ sheetKey, params }: { sheetKey: string; params: GradeEntryParams }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const keyboardHeight = useKeyboardHeight();
  const isTyping = keyboardHeight > 0;
  const entry = useGradeEntryScreen(sheetKey, params);
  const { rows, maxMarks, isSaving, changeMarks } = entry;
  const { list, holdField, focusNext } = useMarksFields(rows, keyboardHeight);
  const [remarked, setRemarked] = useState<{ id?: RecordId; isOpen: boolean }>({ isOpen: false });
  const openRemark = useCallback((id: RecordId) => setRemarked({ id, isOpen: true }), []);
  const remarkedRow = rows.find(({ student }) => student.id === remarked.id);
  const closeRemark = () => setRemarked((last) => ({ ...last, isOpen: false }));

  const renderRow = ({ item, index }: { item: GradeEntryRow; index: number }) => (
    <GradeRow
      {...item}
      place={index}
      isLast={index === rows.length - 1}
      maxMarks={maxMarks}
      onMarksChange={changeMarks}
      onRemarkPress={openRemark}
      onNext={focusNext}
      onField={holdField}
    />
  );
  const renderPanel = () => {
    const { className, examTitle, subject } = params;
    return (
      <SmoothHeight>
        {isTyping ? (
          <AppText style={styles.compactPanel}>
            {[className, examTitle, subject, `Max: ${maxMarks}`].filter(Boolean).join(' • ')}
          </AppText>
        ) : (
          <HeaderSummary
            Icon={GraduationCap}
            color={TeacherColors.headerBackground}
            title={[className, examTitle].filter(Boolean).join(' - ')}
            detail={[subject, `Max marks: ${maxMarks}`].filter(Boolean).join(' • ')}
          />
        )}
      </SmoothHeight>
    );
  };
  return (
    <Screen style={{ paddingBottom: keyboardHeight }}>
      <LoadedScreen
        title={t('screens.gradeEntry')}
        load={entry.load}
        failedText="Failed to load students"
        missingText="Missing exam or class information"
        renderPanel={renderPanel}
      >
        {() => (
          <>
            <SmoothHeight>
              <GradeFigures figures={entry.figures} isCompact={isTyping} />
            </SmoothHeight>
            <GradeHeading />
            {/* What is on its way to the school must not change here. */}
            <View style={[styles.body, isSaving && styles.frozen]}>
              <LoadedList
                ref={list}
                load={entry.load}
                data={rows}
                keyExtractor={keyOf}
                renderItem={renderRow}
                ItemSeparatorComponent={null}
                contentContainerStyle={[styles.content, { paddingBottom: isTyping ? Spacing.xl : Spacing.xxxl }]}
                keyboardShouldPersistTaps="handled"
                {...closingKeyboardOnDrag}
                // A row that is out of sight could not take the focus.
                removeClippedSubviews={false}
                color={TeacherColors.headerBackground}
              />
            </View>
            <SaveButton label={t('screens.saveGrades')} onPress={entry.askToSubmit} loading={isSaving} />
          </>
        )}
      </LoadedScreen>
      <RemarkDialog
        sheetKey={sheetKey}
        visible={remarked.isOpen}
        row={remarkedRow}
        onSave={(remark) => {
          if (remarkedRow) entry.changeRemark(remarkedRow.student, remark);
          closeRemark();
        }}
        onClose={closeRemark}
      />
    </Screen>
  );
}

const createStyles = styleFactory(() => ({
  compactPanel: {
    paddingTop: Spacing.xs,
    color: '#FFFFFF',
    fontFamily: FontFamily.regular,
    fontSize: moderateScale(13),
    textAlign: 'center',
  },
  body: { flex: 1 },
  frozen: { pointerEvents: 'none' },
  content: { padding: 0 },
}));
