import { useEffect, useRef, useState } from 'react';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useLoadAfterSending } from '@/core/http/useLoadAfterSending';
import { isSameId } from '@/core/session/ids';
import type { HomeworkRecord } from '../homeworkTypes';
import { useHomeworkTab } from '../list/useHomeworkTab';
import type { TeacherHomeworkProps } from './TeacherHomeworkScreen';
import { teacherHomeworkService } from './teacherHomeworkService';

export function useTeacherHomeworkScreen({ route: { params }, navigation }: TeacherHomeworkProps) {
  const { initialTab, class_id, subject_id, homeworkId } = params ?? {};
  const { activeTab, setActiveTab } = useHomeworkTab(initialTab);
  const load = useKeyedLoad(
    `${class_id}/${subject_id}`,
    () => teacherHomeworkService.getHomeworkList({ class_id, subject_id }),
    { refreshesOnReturn: 'openly', givesOnlyNewest: true, ...useLoadAfterSending('homework') },
  );
  const [opened, setOpened] = useState<HomeworkRecord>();
  const answeredParams = useRef<object>(undefined);
  useEffect(() => {
    const wanted = load.data?.find(({ id }) => isSameId(id, homeworkId));
    // The sheet would lie over whatever screen has come on top.
    if (!wanted || answeredParams.current === params || !navigation.isFocused()) return;
    answeredParams.current = params;
    setActiveTab(wanted.status);
    setOpened(wanted);
  }, [load.data, homeworkId, params, setActiveTab, navigation]);

  return { load, activeTab, setActiveTab, opened, setOpened };
}
