/*
 * Shows the menus that ModulesScreen hands over, one scene for each entry of the list, and opens
 * at the index of the tapped tile. The key of an entry becomes the name of its menu.
 */
import type { TabRoute } from '@/components/widgets/layout/TabBar';
import { TabsView } from '@/components/widgets/layout/TabsView';
import { useParams } from '@/core/navigation/screen';
import { ModuleMenu } from './ModuleMenu';

interface ModulesTabsParams {
  activeTab: number;
  moduleList: TabRoute[];
}

/** The menus of the user's modules, side by side. */
export function ModulesTab() {
  // Opened without a list, the screen gets an empty one.
  const { activeTab, moduleList = [] } = useParams<ModulesTabsParams>();
  return (
    <TabsView
      tabRoutes={moduleList}
      tabIndex={activeTab}
      barStyle={{ paddingHorizontal: '5%' }}
      renderScene={({ route }) => <ModuleMenu name={route.key} />}
    />
  );
}
