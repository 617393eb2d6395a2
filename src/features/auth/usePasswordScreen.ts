import { usePreventRemove } from '@react-navigation/native';
import { usePasswordForm } from '@/components/usePasswordForm';

/** `usePasswordForm` for a screen of its own, where the phone's Back works all the time. */
export function usePasswordScreen<Name extends string>(options: Parameters<typeof usePasswordForm<Name>>[0]) {
  const form = usePasswordForm(options);
  // Whoever left now would not hear whether the password has changed.
  usePreventRemove(form.isLoading, () => {});
  return form;
}
