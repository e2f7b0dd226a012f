import { useEffect, useRef, useState } from 'react';
import type { SheetController } from '@/components/CustomBottomSheetNew';
import { TextField } from '@/components/TextField';
import { HttpClient } from '@/core/service/client';
import { criterion, listBody, sortBy } from '@/core/service/query';
import { setBusy } from '@/core/state/busy';
import { t } from '@/core/texts';
import { PickSheet } from './PickSheet';

export interface DefaultDoctorRow {
  id: number;
  adiSoyadi: string;
}

/** The service asks for a number 2 here, whichever organisation the user has chosen. */
const ORGANISATION = 2;

async function getVarsayilanDoktorListFunc(username: string): Promise<DefaultDoctorRow[]> {
  const about = (index: number) => ({ index, filterType: 'kriterPanel', isEnum: false });
  setBusy(true);
  try {
    const { data } = await HttpClient.Post<DefaultDoctorRow[]>(
      'personnel/list/getVarsayilanDoktorList',
      listBody(
        [
          criterion('organizasyon', ORGANISATION, about(1)),
          criterion('kullaniciAdi', username, { ...about(2), type: 'String' }),
        ],
        sortBy('adiSoyadi'),
        20_000,
        { filterMap: {} },
      ),
    );
    return data.data ?? [];
  } catch {
    return [];
  } finally {
    setBusy(false);
  }
}

interface Props {
  /** Whom the service has refused for want of a doctor; a new record asks for the list again. */
  refused: { username: string };
  doctor: DefaultDoctorRow | undefined;
  onPick: (doctor: DefaultDoctorRow) => void;
}

/** For users whom the service lets in only with a physician who answers for them. */
export function DefaultDoctorField({ refused, doctor, onPick }: Props) {
  const sheet = useRef<SheetController>(null);
  const [doctors, setDoctors] = useState<DefaultDoctorRow[]>([]);
  const [search, setSearch] = useState('');

  useEffect(() => {
    getVarsayilanDoktorListFunc(refused.username).then(setDoctors);
  }, [refused]);

  const wanted = search.toLowerCase();
  return (
    <>
      <TextField
        placeholder="Varsayılan Doktor"
        value={doctor?.adiSoyadi}
        editable={false}
        onPress={() => sheet.current?.present()}
      />
      <PickSheet
        sheetRef={sheet}
        header={t('SelectDoctor')}
        rows={doctors.filter(({ adiSoyadi }) => adiSoyadi.toLocaleLowerCase().includes(wanted))}
        titleOf={({ adiSoyadi }) => adiSoyadi}
        onPick={onPick}
        search={<TextField placeholder="Arama" value={search} onChangeText={setSearch} />}
      />
    </>
  );
}
