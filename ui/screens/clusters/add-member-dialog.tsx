/*
 * Collects the address of a device and its unlock material, checks both and passes them to the act
 * for the cluster. Objections stay hidden until the first attempt and then follow the fields as
 * they change.
 */
import { useState } from 'react';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Input } from '../../../ui-kit/forms/input/input.tsx';
import { useText } from '../../messages/text.tsx';
import { checkIpAddress } from '../../parts/check-address.ts';
import { Dialog } from '../../parts/dialog.tsx';
import { challengeOf, isComplete, noMaterial, secretOf, UnlockMaterialFields } from '../../parts/unlock-material.tsx';
import type { ListedCluster } from './members.ts';
import { useClusterAct } from './use-cluster-act.tsx';

/** Takes one more device into a cluster, which unlocks it. */
export function AddMemberDialog({ cluster, onClose }: { cluster: ListedCluster; onClose: () => void }) {
  const text = useText();
  const { act: associate, choice } = useClusterAct(cluster, 'AssociateDevice');
  const [address, setAddress] = useState('');
  const [material, setMaterial] = useState(noMaterial);
  const [hasTried, setTried] = useState(false);
  const objection = hasTried ? checkIpAddress(address) : undefined;
  const add = async () => {
    // This comes before the check, so that an attempt that stops there still brings out what is
    // missing.
    setTried(true);
    // The address is checked anew because objection is still undefined during the first attempt.
    // Returning false ends the attempt before anything is sent.
    if (checkIpAddress(address) || !isComplete(material)) return false;
    // Spaces around the address are cut off only for sending; the field keeps what was typed.
    return associate({
      DeviceIpAddress: address.trim(),
      ManifestSecret: secretOf(material),
      AuthenticationChallenge: challengeOf(material),
    });
  };
  return (
    <Dialog
      // Two clusters may have one name.
      id={`new member of ${cluster.id}`}
      title={text('Clusters.addMemberTo', { cluster: cluster.name })}
      act={text('Clusters.addMember')}
      device={cluster.name}
      failure={text('Clusters.notAdded', { address })}
      onSubmit={add}
      onClose={onClose}
    >
      <FieldWrapper
        label={text('Clusters.address')}
        constraint={text('Clusters.addressHint')}
        error={objection && text(objection.id, objection.values)}
      >
        <Input value={address} inputMode="decimal" onChange={({ target }) => setAddress(target.value)} />
      </FieldWrapper>
      <UnlockMaterialFields value={material} onChange={setMaterial} showMissing={hasTried} />
      {choice}
    </Dialog>
  );
}
