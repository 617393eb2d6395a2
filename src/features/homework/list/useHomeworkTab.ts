import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { HOMEWORK_STATUSES, type HomeworkStatus } from '../homeworkRules';

/** The tab that a route asks for comes back with each return to the screen, whatever the user had chosen. */
export function useHomeworkTab(wantedTab?: string) {
  const initialTab = HOMEWORK_STATUSES.find((status) => status === wantedTab);
  const [activeTab, setActiveTab] = useState<HomeworkStatus>(initialTab ?? 'upcoming');
  useFocusEffect(
    useCallback(() => {
      if (initialTab) setActiveTab(initialTab);
    }, [initialTab]),
  );
  return { activeTab, setActiveTab };
}
