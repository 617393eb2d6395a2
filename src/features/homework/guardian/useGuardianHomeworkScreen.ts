import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useChildLoad } from '@/core/account/useChildLoad';
import { useLoadAfterSending } from '@/core/http/useLoadAfterSending';
import type { ScreenProps } from '@/routing/defineRoutes';
import type { GuardianHomeworkRecord } from '../homeworkTypes';
import { useHomeworkTab } from '../list/useHomeworkTab';
import type { HomeworkParams } from '../routes';
import { guardianHomeworkService } from './guardianHomeworkService';

export function useGuardianHomeworkScreen({ route, navigation }: ScreenProps<HomeworkParams, 'GuardianHomework'>) {
  const { initialTab, refresh: isRefreshWanted } = route.params ?? {};
  const tab = useHomeworkTab(initialTab);
  const [opened, setOpened] = useState<GuardianHomeworkRecord>();

  const load = useChildLoad({ subject: 'all', givesOnlyNewest: true, ...useLoadAfterSending('homework') }, (child) =>
    guardianHomeworkService.getHomeworkList(child.id),
  );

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
