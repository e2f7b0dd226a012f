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
  const [registerActive, setRegisterActive] = useState(false);
  const asked = useRef<{ question: string; answered: Promise<void> }>(undefined);
  /** The chosen one, and the user and site that it was offered to. */
  const pick = useRef<{ organisation?: OrganisationRecord; of?: string }>({});

  const choose = (organisation: OrganisationRecord | undefined) => {
    pick.current.organisation = organisation;
    onChoice(organisation);
  };

  const ownerOf = ({ username, ip, port }: OrganisationQuestion) =>
    JSON.stringify([username, ip, port, HttpClient.getBaseUrl()]);

  async function getOrganisations(server: OrganisationQuestion) {
    const question = JSON.stringify([server, HttpClient.getBaseUrl()]);
    // Asking again would undo the user's choice, and cover the button whose press has left the field.
    if (asked.current?.question !== question)
      asked.current = { question, answered: request(server, question) };
    await asked.current.answered;
  }

  async function request(server: OrganisationQuestion, question: string) {
    const lift = raiseCover({ typingGoesOn: true });
    try {
      const { data: answer } = await HttpClient.Post<never, OrganisationAnswer>(
        servicePath`administration/list/organizations/${server.username}`,
        { server },
      );
      // An answer for another user or site would offer organisations that this one has no part in.
      if (asked.current?.question !== question) return;
      const organisations = answer.data ?? [];
      setList(organisations);
      // The same user asks again with another password: that takes no choice back.
      const of = ownerOf(server);
      const kept =
        pick.current.of === of && organisations.find(({ id }) => id === pick.current.organisation?.id);
      choose(kept || organisations[0]);
      pick.current.of = of;
      if (!organisations[0]) return;
      setRegisterActive(answer.registerActive ?? false);
      store.dispatch(setIsRegisterActive(answer.registerActive ?? false));
    } catch {
      // The user has been told; the earlier list stays.
      if (asked.current?.question === question) asked.current = undefined;
    } finally {
      lift();
    }
  }

  /** The chosen one, for a user who may not have been asked about yet: a phone's button leaves its field alone. */
  async function chosenBy(server: OrganisationQuestion) {
    const of = ownerOf(server);
    if (pick.current.of !== of) await getOrganisations(server);
    return pick.current.of === of ? pick.current.organisation : undefined;
  }

  const reset = () => {
    asked.current = undefined;
    setList([]);
    choose(undefined);
    pick.current.of = undefined;
  };

  return { list, registerActive, choose, getOrganisations, chosenBy, reset };
}
