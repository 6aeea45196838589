/*
 * Groups the devices of the operator's list by the cluster that each one's status names, and
 * renders a container per cluster. The list drives one status query per device; the answers are
 * joined back to the devices, grouped, sorted by name and passed through `useSteadyRows`, which
 * decides what is drawn. The full joined list goes to each container too.
 */
import { useQueries } from '@tanstack/react-query';
import { useCollator } from 'react-aria';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { clusterIdOf, clustersOf } from '../../device/clusters.ts';
import { useDevices } from '../../device/data.ts';
import { statusQuery } from '../../device/status.ts';
import { useText } from '../../messages/text.tsx';
import { Empty } from '../../parts/empty.tsx';
import { Page } from '../../parts/page.tsx';
import { useSteadyRows } from '../../parts/use-steady-rows.ts';
import { places } from '../../place.ts';
import { ClusterContainer } from './cluster-container.tsx';

/** The clusters that the operator's devices belong to. */
export function Clusters() {
  const text = useText();
  // Numeric comparison puts "mill 2" before "mill 10".
  const { compare } = useCollator({ numeric: true });
  const { data } = useDevices();
  const devices = data?.devices ?? [];
  const statuses = useQueries({ queries: devices.map(({ id }) => statusQuery(id)) });
  // Results come in the order of the queries, so the index pairs each device with its own status.
  const listed = devices.map((device, index) => ({ ...device, status: statuses[index]?.data ?? {} }));
  // A device without an answer or a problem may yet name a cluster, so the notice that there are
  // none waits for it.
  const isKnown = data && listed.every(({ status }) => status.answeredAt || status.problem);
  const clusters = clustersOf(listed, ({ status }) => clusterIdOf(status)).sort((one, other) => compare(one.name, other.name));
  const { rows: shown = [], isGone } = useSteadyRows(clusters.length > 0 ? clusters : undefined, { keyOf: ({ id }) => id });
  return (
    <Page title={text('Navigation.clusters')} counter={clusters.length || undefined}>
      {shown.map((cluster) => (
        <div key={cluster.id} inert={isGone(cluster)} className={isGone(cluster) ? 'stale' : undefined}>
          <ClusterContainer cluster={cluster} listed={listed} />
        </div>
      ))}
      {isKnown && clusters.length === 0 && (
        <Container>
          <Empty title={text('Clusters.none')} action={<Button href={places.addDevice}>{text('Navigation.addDevice')}</Button>}>
            {text('Clusters.noneText')}
          </Empty>
        </Container>
      )}
    </Page>
  );
}
