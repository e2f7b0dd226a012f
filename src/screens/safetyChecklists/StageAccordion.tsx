/*
 * Draws a checklist as a card that opens to its stages. The first opening starts two loads, the
 * checklist and the parameter that may lift the order of the stages, and the rows appear once the
 * checklist is there and the parameter has been read or has failed. Pressing a row opens the
 * stage's form if `canFill` allows it. Otherwise the checklist is fetched again before the user is
 * turned away.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { type Checklist, canFill, type Stage } from '@/components/clinical/safetyChecklists/stages';
import { Label } from '@/components/widgets/basics/Label';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useOwnNavigation } from '@/core/navigation/ownNavigation';
import { useFresh } from '@/core/navigation/screen';
import { HttpClient } from '@/core/service/client';
import { tellFailure } from '@/core/service/failures';
import { servicePath } from '@/core/service/path';
import { dataOf, useLoad } from '@/core/service/useLoad';
import type { OrganisationParameter } from '@/core/session/parameters';
import { covered } from '@/core/state/busy';
import { notice } from '@/core/state/dialogs';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

/** The organisation parameter that can lift the order of a checklist's stages, and its values that do. */
interface OrderSetting {
  parameter: string;
  lifts: readonly unknown[];
}

async function isLifted({ parameter, lifts }: OrderSetting): Promise<boolean> {
  const [first] = await dataOf(
    HttpClient.Post<OrganisationParameter[]>(servicePath`system/list/organisationParams/${parameter}`),
  );
  // `includes` converts nothing: 0 does not match '0', so `lifts` has to name each form of a
  // value. With no parameter returned, undefined is looked up, and the order stays unless `lifts`
  // holds that.
  return lifts.includes(first?.deger);
}

interface StageAccordionProps {
  /** What tells this checklist from the others: caption -> value. */
  facts: Readonly<Record<string, string | undefined>>;
  stages: readonly Stage[];
  order: OrderSetting;
  /** The checklist as it stands on the service; empty while no stage is done. */
  load: () => Promise<Checklist>;
  /** What the stages' forms are opened with. */
  params: { item: { id?: number }; klinik66?: number };
}

/**
 * A checklist that opens to its stages, with a mark for each that is done. It is loaded when it is first opened and
 * each time the user comes back from a form.
 */
export function StageAccordion({ facts, stages, order, load, params }: StageAccordionProps) {
  const [open, setOpen] = useState(false);
  // Set at the first opening and not taken back, so closing the card does not withdraw the loads.
  const [wanted, setWanted] = useState(false);
  const { id } = params.item;
  const checklist = useLoad(load, [id, load], { ready: wanted });
  const lifted = useLoad(() => isLifted(order), [order], { ready: wanted });
  // The parameter is loaded again along with the checklist, so a changed setting takes effect too.
  const reload = () => {
    checklist.reload();
    lifted.reload();
  };
  useFresh(reload);
  const { navigate } = useOwnNavigation();

  // A failed read counts as read. The stages are then shown and `canFill` gets undefined for the
  // setting, instead of the spinner turning on without end.
  const isOrderRead = lifted.data !== undefined || lifted.failure !== undefined;

  const toggle = () => {
    setOpen(!open);
    setWanted(true);
  };
  // If the second fetch fails, the promise rejects before any navigation, and the row's handler
  // passes the error to `tellFailure`.
  const fill = async (stage: Stage) => {
    // The checklist is an argument because `checklist.data` in this closure stays the old one even
    // after `setData`. Nothing loaded is treated as no stage done.
    const isReady = (held: Checklist | undefined) => canFill(stage, held ?? {}, lifted.data);
    if (!isReady(checklist.data)) {
      // A colleague may have filled in the stage before it by now.
      const newest = await covered(load);
      // The newest checklist is kept even when the stage is then refused, so the marks show what
      // was just fetched.
      checklist.setData(newest);
      if (!isReady(newest)) {
        notice('Uyarı', `"${stage.after?.name}" Sekmesindeki Tüm Alanları Doldurmanız Zorunludur! `);
        return;
      }
    }
    // Reached when either the held or the newly fetched checklist allows the stage.
    navigate(stage.route, params);
  };

  const Indicator = open ? Icons.IndicatorUp : Icons.IndicatorDown;
  // After a failed reload the rows already held stay below the failure message. With no checklist
  // held, the message stands alone, and the spinner comes back while a retry is loading.
  return (
    <View style={styles.frame}>
      <Pressable onPress={toggle} style={styles.head} accessibilityRole="button" aria-expanded={open}>
        <View style={styles.facts}>
          {Object.entries(facts).map(([caption, value]) => (
            <View key={caption}>
              <Label text={caption} type="small" style={styles.caption} />
              <Label text={value} type="mediumBold" emptyTextPlaceholder="-" />
            </View>
          ))}
        </View>
        <Indicator width={22} height={22} fill={colors.NeonBlue} />
      </Pressable>
      {open && checklist.failure !== undefined && !checklist.loading && (
        <LoadFailure onRetry={checklist.reload} above={checklist.data} />
      )}
      {open &&
        (checklist.data && isOrderRead
          ? stages.map((stage) => (
              <StageRow
                key={stage.route}
                title={stage.title}
                done={Boolean(checklist.data?.[stage.done])}
                onPress={() => fill(stage).catch(tellFailure)}
              />
            ))
          : (checklist.failure === undefined || checklist.loading) && <Spinner style={styles.wait} />)}
    </View>
  );
}

/**
 * The tick is only visible, so a done stage also says so in its accessibility label. It can still
 * be pressed.
 */
const StageRow = ({ title, done, onPress }: { title: string; done: boolean; onPress: () => void }) => (
  <Pressable
    onPress={onPress}
    style={styles.stage}
    accessibilityRole="button"
    accessibilityLabel={done ? `${title}, tamamlandı` : title}
  >
    <View style={[styles.mark, done && styles.done]}>
      {done && <Icons.Tick width={14} height={14} fill={colors.White} />}
    </View>
    <Label text={title} type="medium" containerStyle={styles.title} />
    <Icons.IndicatorRight width={18} height={18} fill={colors.NeonBlue} />
  </Pressable>
);

/**
 * The components above use `colors` and `styles` only when they render, by which time the whole
 * module has run. Reading either at module level further up would throw.
 */
const { colors } = defaultTheme;

const styles = StyleSheet.create({
  frame: {
    marginTop: 12,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: colors.Solitude50,
    backgroundColor: colors.White,
    overflow: 'hidden',
  },
  head: { flexDirection: 'row', alignItems: 'center', padding: 14, backgroundColor: colors.LightBlue },
  facts: { flex: 1, gap: 6 },
  caption: { color: colors.DimGray },
  wait: { paddingVertical: 24 },
  stage: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderTopColor: colors.Solitude50,
  },
  mark: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 11,
    borderColor: '#ade5ca',
    backgroundColor: '#cceadf',
  },
  done: { borderColor: '#29b943', backgroundColor: '#68e97f' },
  title: { flex: 1 },
});
