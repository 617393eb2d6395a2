import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import { useCallback, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { AppText } from '@/components/AppText';
import { FormBody } from '@/components/FormBody';
import { HeaderSummary } from '@/components/HeaderSummary';
import { LoadedList } from '@/components/LoadedList';
import { SaveButton } from '@/components/SaveButton';
import { Screen } from '@/components/Screen';
import { useFieldRows } from '@/components/useFieldRows';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { closingKeyboardOnDrag, useKeyboardHeight } from '@/platform/keyboard';
import type { ScreenProps } from '@/routing/defineRoutes';
import { FontFamily, moderateScale, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import { LoadedScreen } from '../LoadedScreen';
import type { ExamsParams } from '../routes';
import { type ExamPaper, getExamPaper } from './examPaper';
import { GradeFigures } from './GradeFigures';
import { GradeHeading, GradeRow } from './GradeRow';
import type { GradeEntryRow } from './gradeRules';
import { RemarkDialog } from './RemarkDialog';
import { SmoothHeight } from './SmoothHeight';
import { useGradeEntryScreen } from './useGradeEntryScreen';

const keyOf = ({ student }: GradeEntryRow) => String(student.id);

/** Some browsers make the window smaller in place of laying the keyboard over it. */
const LOW_WINDOW = 450;

const TEXTS = { failedText: 'Failed to load students', missingText: 'Missing exam or class information' };

/** A teacher enters a class's marks. Another sheet of marks is another screen: nothing typed may get into it. */
export function GradeEntryScreen({ route: { params = {} } }: ScreenProps<ExamsParams, 'GradeEntry'>) {
  const { t } = useAppTranslation();
  const { examId, classId, subjectId } = params;
  const key = examId && classId ? JSON.stringify([examId, classId, subjectId]) : null;
  const load = useKeyedLoad(key, () => getExamPaper(params), { getsOld: false });
  const renderEntry = (paper: ExamPaper) => (
    <GradeEntry key={key} paper={paper} returnsToExam={!!params.returnToModal} />
  );
  if (load.data) return renderEntry(load.data);
  return (
    <LoadedScreen title={t('screens.gradeEntry')} load={load} {...TEXTS}>
      {renderEntry}
    </LoadedScreen>
  );
}

function GradeEntry({ paper, returnsToExam }: { paper: ExamPaper; returnsToExam: boolean }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const keyboardHeight = useKeyboardHeight();
  const isCompact = useWindowDimensions().height < LOW_WINDOW || keyboardHeight > 0;
  const entry = useGradeEntryScreen(paper, returnsToExam);
  const { rows, isSaving, changeMarks } = entry;
  const { className, examTitle, subject, maxMarks } = paper;
  const { list, ...fields } = useFieldRows<GradeEntryRow>();
  const lastOpenPlace = rows.map(({ isLocked }) => isLocked).lastIndexOf(false);
  const [remarked, setRemarked] = useState<{ id?: RecordId; isOpen: boolean }>({ isOpen: false });
  const openRemark = useCallback((id: RecordId) => setRemarked({ id, isOpen: true }), []);
  const remarkedRow = rows.find(({ student }) => student.id === remarked.id);
  const closeRemark = () => setRemarked((last) => ({ ...last, isOpen: false }));

  const renderRow = ({ item, index }: { item: GradeEntryRow; index: number }) => (
    <GradeRow
      {...item}
      place={index}
      isLast={index === lastOpenPlace}
      maxMarks={maxMarks}
      onMarksChange={changeMarks}
      onRemarkPress={openRemark}
      {...fields}
    />
  );
  const renderPanel = () => (
    <SmoothHeight>
      {isCompact ? (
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
  return (
    <Screen style={{ paddingBottom: keyboardHeight }}>
      <LoadedScreen title={t('screens.gradeEntry')} load={entry.load} renderPanel={renderPanel} {...TEXTS}>
        {() => (
          <>
            <SmoothHeight>
              <GradeFigures figures={entry.figures} isCompact={isCompact} />
            </SmoothHeight>
            <GradeHeading />
            <FormBody isSending={isSaving} style={styles.body}>
              <LoadedList
                ref={list}
                load={entry.load}
                data={rows}
                keyExtractor={keyOf}
                renderItem={renderRow}
                ItemSeparatorComponent={null}
                contentContainerStyle={[styles.content, { paddingBottom: isCompact ? Spacing.xl : Spacing.xxxl }]}
                keyboardShouldPersistTaps="handled"
                {...closingKeyboardOnDrag}
                // A row that is out of sight could not take the focus.
                removeClippedSubviews={false}
                color={TeacherColors.headerBackground}
              />
            </FormBody>
            <SaveButton label={t('screens.saveGrades')} onPress={entry.askToSubmit} loading={isSaving} />
          </>
        )}
      </LoadedScreen>
      <RemarkDialog
        sheetKey={entry.sheetKey}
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
  content: { padding: 0 },
}));
