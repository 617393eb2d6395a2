import { useState } from 'react';
import { useSending } from '@/core/http/useSending';
import { performForgotPasswordStep1, type VerifiedIdentifier, validatePhone } from './forgotPasswordStep1Logic';
import { useIsOpen } from './useIsOpen';

export function useForgotPasswordStep1Screen(onNext: (verified: VerifiedIdentifier) => void) {
  const [phone, setPhone] = useState('');
  const [error, setError] = useState('');
  const { isLoading, send } = useSending();
  const isOpen = useIsOpen();

  return {
    phone,
    error,
    isLoading,
    handlePhoneChange(text: string) {
      setPhone(text);
      setError('');
    },
    handleNext() {
      const phoneError = validatePhone(phone);
      setError(phoneError);
      if (phoneError) return;
      void send(async () => {
        const result = await performForgotPasswordStep1(phone);
        if (!result.success) setError(result.error);
        // Whoever has left is not sent on.
        else if (isOpen()) onNext(result.data);
      });
    },
  };
}
