import { useRef, useState } from 'react';
import { HttpClient } from '@/core/service/client';
import type { ResponseEnvelope } from '@/core/service/envelope';
import { servicePath } from '@/core/service/path';
import type { ServerAddress } from '@/core/session/loginInfo';
import type { OrganisationRecord } from '@/core/session/startSession';
import { setIsRegisterActive } from '@/core/state/appState';
import { raiseCover } from '@/core/state/busy';
import { store } from '@/core/state/store';

interface OrganisationQuestion extends Partial<ServerAddress> {
  username: string;
  pass: string;
}

type OrganisationAnswer = ResponseEnvelope<OrganisationRecord[] | undefined> & { registerActive?: boolean };

/** The organisations that the typed user may sign in to. `onChoice` shows the chosen one in the form. */
export function useOrganisations(onChoice: (organisation: OrganisationRecord | undefined) => void) {
  const [list, setList] = useState<OrganisationRecord[]>([]);
  const [chosen, setChosen] = useState<OrganisationRecord>();
  const [registerActive, setRegisterActive] = useState(false);
  const asked = useRef('');
  /** The chosen one, and the user and site that it was offered to. */
  const pick = useRef<{ id?: number; of?: string }>({});

  const choose = (organisation: OrganisationRecord | undefined) => {
    pick.current.id = organisation?.id;
    setChosen(organisation);
    onChoice(organisation);
  };

  async function getOrganisations(server: OrganisationQuestion) {
    const question = JSON.stringify([server, HttpClient.getBaseUrl()]);
    // Asking again would undo the user's choice, and cover the button whose press has left the field.
    if (asked.current === question) return;
    asked.current = question;
    const lift = raiseCover({ typingGoesOn: true });
    try {
      const { data: answer } = await HttpClient.Post<never, OrganisationAnswer>(
        servicePath`administration/list/organizations/${server.username}`,
        { server },
      );
      // An answer for another user or site would offer organisations that this one has no part in.
      if (asked.current !== question) return;
      const organisations = answer.data ?? [];
      setList(organisations);
      if (!organisations[0]) return;
      // The same user asks again with another password: that takes no choice back.
      const of = JSON.stringify([server.username, server.ip, server.port, HttpClient.getBaseUrl()]);
      const kept = pick.current.of === of && organisations.find(({ id }) => id === pick.current.id);
      choose(kept || organisations[0]);
      pick.current.of = of;
      setRegisterActive(answer.registerActive ?? false);
      store.dispatch(setIsRegisterActive(answer.registerActive ?? false));
    } catch {
      // The user has been told; the earlier list stays.
      if (asked.current === question) asked.current = '';
    } finally {
      lift();
    }
  }

  const reset = () => {
    asked.current = '';
    setList([]);
    choose(undefined);
  };

  return { list, chosen, registerActive, choose, getOrganisations, reset };
}
