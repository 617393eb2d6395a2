import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { showFailure } from '@/components/showFailure';
import { toStudentOption } from '@/components/studentOption';
import { useStudentContext } from '@/core/account/StudentContext';
import { NoAnswer } from '@/core/http/apiErrors';
import { soon } from '@/core/http/soon';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { isSameId } from '@/core/session/ids';
import { invalidateCache } from '@/core/session/responseCache';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { CHILDREN_KEY, GUARDIAN_CACHE_KEYS, type GuardianAccount, loadGuardianAccount } from './guardianAccount';
import { switchToTeacher } from './switchToTeacher';

export function useSettingsScreen() {
  const { t } = useAppTranslation();
  const { selectedStudent, setSelectedStudent } = useStudentContext();
  // Who cannot load the page can still sign out: somebody else may be waiting for the phone.
  const { data, status, hasFailed, reload } = useKeyedLoad('account', (last?: GuardianAccount) =>
    soon(loadGuardianAccount(last)),
  );
  const { isLoading: isSwitchingRole, send } = useSending();

  const isFirstShowing = useRef(true);
  useFocusEffect(
    useCallback(() => {
      // Opening the screen has begun a load already.
      if (!isFirstShowing.current) void reload();
      isFirstShowing.current = false;
    }, [reload]),
  );

  const reloadFromServer = async () => {
    await invalidateCache(GUARDIAN_CACHE_KEYS);
    await reload();
  };

  const children = data?.children ?? [];
  const firstChild = children.find((child) => child.is_primary === 1) ?? children[0];
  const selectedId = selectedStudent?.id ?? data?.storedChildId ?? firstChild?.id;

  const chooseChild = async (id: RecordId) => {
    const child = children.find((one) => isSameId(one.id, id));
    if (!child) return;
    try {
      await setSelectedStudent({
        id: child.id,
        name: child.name,
        student_id: child.student_id,
        grade: child.grade,
        section: child.section || 'N/A',
        profile_image: child.profile_image ?? '',
        relationship: 'parent',
        is_primary: 1,
      });
      await invalidateCache([CHILDREN_KEY]);
      showAlert(t('common.success'), `${t('settings.switchStudent')} ${child.name ?? ''}`);
    } catch {
      showAlert(t('common.error'), t('settings.switchStudentError'));
      await reloadFromServer();
    }
  };

  const becomeTeacher = () =>
    send(async () => {
      try {
        if (await switchToTeacher()) showAlert(t('common.success'), t('settings.switchRoleSuccess'));
      } catch (error) {
        // Where no answer came, the role is still the old one, and there is nothing to confirm.
        showFailure(error instanceof NoAnswer ? undefined : error, 'settings.switchRoleError');
      }
    });

  return {
    isLoading: status === 'loading',
    account: data,
    failure: hasFailed ? new NoAnswer() : data?.failure,
    children: children.map((child) => toStudentOption(child, selectedId)),
    chooseChild,
    isSwitchingRole,
    askToBecomeTeacher: () =>
      showAlert(t('settings.switchRole'), t('settings.switchRoleConfirm'), [
        { text: t('common.cancel'), style: 'cancel' },
        { text: t('settings.switch'), onPress: () => void becomeTeacher() },
      ]),
    reload,
    reloadFromServer,
  };
}
