import { useRef, useState } from 'react';
import { useSending } from '@/core/http/useSending';

type PasswordForm<Passwords> = {
  initial: Passwords;
  /** Gives what is wrong with each password, nothing where it is fine. */
  validate: (passwords: Passwords) => Passwords;
  /** Sends them and gives what went wrong, nothing when they are taken. */
  send: (passwords: Passwords) => Promise<string>;
  /** What `send` gives when no answer came. Any later refusal may only mean that the password has been set by then. */
  unanswered?: string;
  onSuccess: () => void;
};

/** The forms that set a new password. Typing takes the complaints about a field and about the last try away. */
export function usePasswordForm<Name extends string>(form: PasswordForm<Record<Name, string>>) {
  const [passwords, setPasswords] = useState(form.initial);
  const [fieldErrors, setFieldErrors] = useState<Partial<Record<Name, string>>>({});
  const [error, setError] = useState('');
  const { isLoading, send } = useSending();
  const inDoubt = useRef<typeof passwords>(undefined);

  return {
    passwords,
    fieldErrors,
    error,
    isLoading,
    changePassword(name: Name, text: string) {
      // A password manager fills several fields at once.
      setPasswords((last) => ({ ...last, [name]: text }));
      setFieldErrors((last) => ({ ...last, [name]: '' }));
      setError('');
    },
    reset() {
      setPasswords(form.initial);
      setFieldErrors({});
      setError('');
    },
    submit() {
      const errors = form.validate(passwords);
      setFieldErrors(errors);
      if (Object.values(errors).some(Boolean)) return;
      void send(async () => {
        setError('');
        const failure = await form.send(passwords);
        if (failure === form.unanswered) inDoubt.current = passwords;
        if (failure) setError((inDoubt.current === passwords && form.unanswered) || failure);
        else form.onSuccess();
      });
    },
  };
}
