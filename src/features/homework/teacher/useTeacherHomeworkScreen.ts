import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import type { HomeworkRecord } from '../homeworkTypes';
import { useHomeworkTab } from '../list/useHomeworkTab';
import { askToDelete } from './askToDelete';
import type { TeacherHomeworkProps } from './TeacherHomeworkScreen';
import { teacherHomeworkService } from './teacherHomeworkService';

export function useTeacherHomeworkScreen({ route: { params }, navigation }: TeacherHomeworkProps) {
  const { initialTab, class_id, subject_id, homeworkId } = params ?? {};
  const { activeTab, setActiveTab } = useHomeworkTab(initialTab);
  const load = useKeyedLoad(`${class_id}/${subject_id}`, () =>
    teacherHomeworkService.getHomeworkList({ class_id, subject_id }),
  );
  const latestLoad = useRef(load);
  latestLoad.current = load;
  const reloadList = useCallback(() => {
    const { data, status, refresh, reload } = latestLoad.current;
    // The load of the opening screen will do.
    if (status !== 'loading') void (data ? refresh() : reload());
  }, []);

  const [opened, setOpened] = useState<HomeworkRecord>();
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: new parameters, as of a notification, are a visit too.
    useCallback(() => {
      reloadList();
      // A notification may lead on while the sheet is open, which would then lie over the next screen.
      return () => setOpened(undefined);
    }, [params]),
  );
  const answeredParams = useRef<object>(undefined);
  useEffect(() => {
    const wanted = load.data?.find(({ id }) => isSameId(id, homeworkId));
    // The sheet would lie over whatever screen has come on top.
    if (!wanted || answeredParams.current === params || !navigation.isFocused()) return;
    answeredParams.current = params;
    setActiveTab(wanted.status);
    setOpened(wanted);
  }, [load.data, homeworkId, params, setActiveTab, navigation]);

  return {
    load,
    activeTab,
    setActiveTab,
    opened,
    setOpened,
    deleteHomework: useCallback((homework: HomeworkRecord) => askToDelete(homework, reloadList), [reloadList]),
  };
}
