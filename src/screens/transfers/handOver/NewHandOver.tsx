import { RecordForm, type RecordFormDef } from '@/components/engines/form/RecordForm';
import type { Setting } from './handOverForm';
import { useSetting } from './useSetting';

/** A new hand-over begins with the patient's stay: should that still be on its way, the form starts when it arrives. */
export function NewHandOver({ form }: { form: (setting: Setting) => RecordFormDef }) {
  const setting = useSetting();
  return <RecordForm key={setting.klinik?.birimSevk?.id} form={form(setting)} />;
}
