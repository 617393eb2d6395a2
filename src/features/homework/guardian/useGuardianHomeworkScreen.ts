import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import type { ScreenProps } from '@/navigation/defineRoutes';
import type { GuardianHomeworkRecord } from '../homeworkTypes';
import { useHomeworkTab } from '../list/useHomeworkTab';
import type { HomeworkParams } from '../routes';
import { guardianHomeworkService } from './guardianHomeworkService';
import { homeworkEvents } from './homeworkEvents';
import { useChildLoad } from './useChildLoad';

export function useGuardianHomeworkScreen({ route, navigation }: ScreenProps<HomeworkParams, 'GuardianHomework'>) {
  const { initialTab, refresh: isRefreshWanted } = route.params ?? {};
  const tab = useHomeworkTab(initialTab);
  const [opened, setOpened] = useState<GuardianHomeworkRecord>();

  const [isOutOfDate, setIsOutOfDate] = useState(false);
  useEffect(() => {
    const note = () => setIsOutOfDate(true);
    homeworkEvents.on('sent', note);
    return () => homeworkEvents.off('sent', note);
  }, []);

  const load = useChildLoad({ subject: 'all', isOutOfDate }, async (child) => {
    const homework = await guardianHomeworkService.getHomeworkList(child.id);
    setIsOutOfDate(false);
    return homework;
  });

  const { status, refresh } = load;
  useFocusEffect(
    useCallback(() => {
      if (!isRefreshWanted) return;
      navigation.setParams({ refresh: undefined });
      // A load that is on its way already will do.
      if (status === 'ready') void refresh();
    }, [isRefreshWanted, navigation, status, refresh]),
  );

  return { ...tab, load, opened, openHomework: setOpened, closeHomework: () => setOpened(undefined) };
}
