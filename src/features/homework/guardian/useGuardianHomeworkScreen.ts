import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { useChildLoad } from '@/core/account/useChildLoad';
import type { ScreenProps } from '@/navigation/defineRoutes';
import type { GuardianHomeworkRecord } from '../homeworkTypes';
import { useHomeworkTab } from '../list/useHomeworkTab';
import type { HomeworkParams } from '../routes';
import { guardianHomeworkService } from './guardianHomeworkService';
import { homeworkEvents } from './homeworkEvents';

const NEXT_TRY_MS = 1000;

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

  // After a submission it loads quietly until a load has worked.
  const again = isOutOfDate ? { refreshesOnReturn: true, refreshEveryMs: NEXT_TRY_MS } : {};
  const load = useChildLoad({ subject: 'all', ...again }, async (child) => {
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
