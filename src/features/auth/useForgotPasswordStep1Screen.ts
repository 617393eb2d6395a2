import { useEffect, useRef, useState } from 'react';
import { useSending } from '@/core/http/useSending';
import { performForgotPasswordStep1, type VerifiedIdentifier, validatePhone } from './forgotPasswordStep1Logic';

export function useForgotPasswordStep1Screen(onNext: (verified: VerifiedIdentifier) => void) {
  const [phone, setPhone] = useState('');
  const [error, setError] = useState('');
  const { isLoading, send } = useSending();

  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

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
        // The phone's own back key works all the time: whoever has left is not sent on.
        else if (isOpen.current) onNext(result.data);
      });
    },
  };
}
