import { useRef, useState } from 'react';
import { TextField } from '@/components/widgets/inputs/TextField';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { HttpClient } from '@/core/service/client';
import { criterion, listBody, panel, sortBy } from '@/core/service/query';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { isFoundBy, t } from '@/core/texts';
import { PickSheet } from './PickSheet';

export interface DefaultDoctorRow {
  id: number;
  adiSoyadi?: string;
}

/** The service asks for a number 2 here, whichever organisation the user has chosen. */
const ORGANISATION = 2;

function getVarsayilanDoktorListFunc(username: string): Promise<DefaultDoctorRow[] | undefined> {
  const about = (index: number) => ({ index, ...panel, isEnum: false });
  const filter = [
    criterion('organizasyon', ORGANISATION, about(1)),
    criterion('kullaniciAdi', username, { ...about(2), type: 'String' }),
  ];
  const body = listBody(filter, sortBy('adiSoyadi'), 20_000, { filterMap: {} });
  return dataOf(HttpClient.Post('personnel/list/getVarsayilanDoktorList', body));
}

interface Props {
  /** Whom the service has refused for want of a doctor. */
  username: string;
  doctor: DefaultDoctorRow | undefined;
  onPick: (doctor: DefaultDoctorRow) => void;
}

/** For users whom the service lets in only with a physician who answers for them. */
export function DefaultDoctorField({ username, doctor, onPick }: Props) {
  const sheet = useRef<SheetController>(null);
  const [search, setSearch] = useState('');
  const { data, failure, reload } = useLoad(() => getVarsayilanDoktorListFunc(username), [username], {
    overlay: true,
  });
  return (
    <>
      <TextField
        placeholder="Varsayılan Doktor"
        value={doctor?.adiSoyadi}
        editable={false}
        onPress={() => {
          if (failure !== undefined) void reload();
          sheet.current?.present();
        }}
      />
      <PickSheet
        sheetRef={sheet}
        header={t('SelectDoctor')}
        rows={(data ?? []).filter(({ adiSoyadi }) => isFoundBy(adiSoyadi, search))}
        titleOf={({ adiSoyadi }) => adiSoyadi}
        onPick={onPick}
        search={<TextField placeholder="Arama" value={search} onChangeText={setSearch} />}
      />
    </>
  );
}
