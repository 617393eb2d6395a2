import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { RecordId } from '@/core/session/types';
import type { ScreenProps } from '@/routing/defineRoutes';
import { findExam } from '../examRules';
import type { ExamSummary } from '../examTypes';
import type { ExamsParams } from '../routes';
import type { ExamsScreenState } from './useExamsScreen';

/** The list comes to rest before a sheet covers it. */
const OPENING_DELAY_MS = 300;

type ExamRequest = {
  examId: RecordId;
  classId?: RecordId;
  isListNewer: boolean;
  /** As the list had it: whoever has sent the last marks sees them among the others, and the results the next time. */
  known?: ExamSummary;
};

/** Opens the exam that a notification speaks of, or whose marks have just been sent. */
export function useRequestedExam(
  { load, setActiveFilter, openExam }: ExamsScreenState,
  { route, navigation }: ScreenProps<ExamsParams, 'ExamsTests'>,
) {
  const { examId, classId, initialTab } = route.params ?? {};
  const [request, setRequest] = useState<ExamRequest>();
  const { data: exams, status, refresh } = load;
  const isFocused = useIsFocused();

  useEffect(() => {
    if (!examId) return;
    setRequest({ examId, classId, isListNewer: !exams, known: exams && findExam(exams, examId, classId) });
    if (initialTab) setActiveFilter(initialTab);
    // So that the same notification opens it again when it is tapped again.
    navigation.setParams({ examId: undefined, classId: undefined });
  }, [examId, classId, initialTab, exams, navigation, setActiveFilter]);

  const exam = request?.known ?? (request && exams && findExam(exams, request.examId, request.classId));
  useEffect(() => {
    // A sheet would cover whatever screen was opened meanwhile.
    if (!exam || !isFocused) return;
    const timer = setTimeout(() => {
      setRequest(undefined);
      openExam(exam);
    }, OPENING_DELAY_MS);
    return () => clearTimeout(timer);
  }, [exam, isFocused, openExam]);

  // An exam may be newer than the list. One look is enough: it may also be gone.
  const isListTooOld = !!request && !request.isListNewer && !exam && status === 'ready';
  useEffect(() => {
    if (!isListTooOld) return;
    setRequest((last) => last && { ...last, isListNewer: true });
    void refresh();
  }, [isListTooOld, refresh]);
}
