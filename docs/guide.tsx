/*
 * Builds the guide for one device model as a tree of React elements. `parts` holds the titles and
 * addresses of the sections: `Guide` makes the list of links from it, and `Part` takes each
 * heading from it, so the two agree. The model decides the title, some sentences and some
 * pictures; the rest of the text is the same for both. `build/reading.tsx` renders the tree once
 * to static markup, so an event handler or an effect added here would not reach the finished page.
 */
import type { ReactNode } from 'react';
import { Document } from './document.tsx';
import { Film, Picture } from './media.tsx';

/**
 * Each key is the address of a section, and each value is both its heading and the text of its
 * link. So `'power-cut'` gives the link `#power-cut` and the heading "After a power cut" with that
 * id. The links appear in the order of these entries, but the sections stand in the order in which
 * `Guide` writes them, so move an entry and its `Part` together. A new entry needs a `Part` as
 * well: TypeScript does not notice when it is absent, and the link would then lead nowhere.
 */
const parts = {
  'set-up': 'Set it up',
  add: 'Add it to Tessary',
  'share-files': 'Share files',
  'power-cut': 'After a power cut',
  instances: 'Run a machine image',
  afar: 'Remote devices',
  update: 'Update the device',
  trouble: 'If something goes wrong',
} as const;

/**
 * The union of the keys above, kept exact by `keyof typeof`. A key that is renamed or removed in
 * `parts` becomes a type error wherever the old one is still used as a `GuidePart`, so a link
 * typed with it cannot quietly point to a section that is gone.
 */
export type GuidePart = keyof typeof parts;

/**
 * There is no title among these props, on purpose of the lookup: `Part` reads it from `parts` by
 * `id`, so a heading cannot differ from its link in the list at the top. To change a title, change
 * it in `parts`.
 */
interface PartProps {
  /** The address of this part in the guide: other pages lead there. */
  id: GuidePart;
  /**
   * Stands below the heading, inside the same section. It should bring no `h2` of its own, since
   * the list at the top knows only the headings that come from `parts`.
   */
  children: ReactNode;
}

/**
 * The id sits on the heading, not on the section around it, so a link such as `#update` lands on
 * the title itself. `id` is a key of `parts`, so the lookup of the title cannot come back empty.
 * Use each id for one `Part` only: with two of the same, a browser goes to the first, and the
 * second could not be reached by its link.
 */
const Part = ({ id, children }: PartProps) => (
  <section>
    <h2 id={id}>{parts[id]}</h2>
    {children}
  </section>
);

/** What to do where a step does not end as it should. */
const IfNot = ({ children }: { children: ReactNode }) => <p className="if-not">{children}</p>;

export function Guide({ model }: { model: 'Korrin' | 'Pelliq' }) {
  // Decides between two wordings in three places: the steps of setting up, the advice when no
  // device answers while adding one, and the advice for a device that has stopped answering. They
  // differ because a Korrin shows its address on a display, while the address of a Pelliq has to
  // be looked up in the network. Whatever is not a Pelliq gets the text of the Korrin, so a third
  // model in the type of `model` would compile and read wrongly until all three places know it.
  const isPelliq = model === 'Pelliq';
  // JSX drops a line break together with the spaces around it, so `{' '}` at the end of a line
  // keeps a word apart from the bold one that follows. For the same reason the credentials example
  // is a string with `\n` in it: written as plain text, its three lines would run into one. Each
  // `IfNot` stands inside the `li` of its step, which keeps the numbering whole; it renders a `p`,
  // so it must not be put into another `p`. The pictures' paths are relative, so the page needs
  // the `pictures` folder beside it.
  return (
    <Document title={`${model}: a short guide`}>
      <p>From the case to the first shared file takes about a quarter of an hour.</p>
      <nav aria-label="In this guide">
        <ul>
          {Object.entries(parts).map(([id, title]) => (
            <li key={id}>
              <a href={`#${id}`}>{title}</a>
            </li>
          ))}
        </ul>
      </nav>
      <Film name="first-file-share" />

      <Part id="set-up">
        <p>
          You need its power cable, a network cable, and the unlock material that came with your order: a manifest and an authentication
          challenge.
        </p>
        {isPelliq ? (
          <>
            <img src="./pictures/pelliq.svg" alt="A Pelliq: the size of a book, with its ports at the front" width={240} />
            <ol>
              <li>Plug in the power cable and a network cable, and press the power button.</li>
              <li>
                Look up the address that your network gave the device: your router lists it among its connected devices.
                <IfNot>Is it not there after five minutes? Try another network cable, then ask who runs your network.</IfNot>
              </li>
            </ol>
          </>
        ) : (
          <>
            <img
              src="./pictures/korrin.svg"
              alt="A Korrin: the size of a suitcase, with a display and its ports at the front"
              width={240}
            />
            <ol>
              <li>Stand the device where air reaches both ends, and plug in its power cable.</li>
              <li>Plug a network cable into one of its ports, and the other end into your network.</li>
              <li>Press the power button. Starting takes a few minutes.</li>
              <li>
                Wait until the display shows an address.
                <IfNot>Does it show none after ten minutes? Try another network cable, then ask who runs your network.</IfNot>
              </li>
            </ol>
          </>
        )}
      </Part>

      <Part id="add">
        <ol>
          <li>
            Under <b>Devices</b>, click <b>Add device</b>. Choose <b>{model}</b> and click <b>Next</b>.
            <Picture name={`model-${model.toLowerCase()}`} text={`The two models side by side. ${model} is chosen.`} />
          </li>
          <li>
            Type its address, and a name for your list. Click <b>Next</b>.
            <Picture name="connect" text="The fields for the address, with 10.20.4.65, and for the name, with Harbour 3." />
            <IfNot>
              “No device answers”? Check that it is switched on and cabled, and that you typed the address{' '}
              {isPelliq ? 'that your network gave it' : 'that its display shows'}.
            </IfNot>
          </li>
          <li>
            Tessary shows the fingerprint of the device's certificate. Trust it if the device is in front of you on a cable, or if whoever
            looks after the device tells you the same fingerprint.
            <Picture name="trust" text="The fingerprint of the device, and a ticked box: I trust this certificate for 10.20.4.65." />
          </li>
          <li>
            Choose the manifest, or type its secret. Read the authentication challenge from its file, or type it. Tessary passes both on and
            keeps neither. Click <b>Unlock</b>.
            <Picture
              name="unlock"
              text="A file is chosen as the manifest secret, and the authentication challenge is filled in, hidden behind dots."
            />
            <IfNot>Does the device not accept them? Check that both belong to this device, not to another one of the same order.</IfNot>
          </li>
          <li>
            Wait a few minutes. You can leave the page: the device goes on.
            <Picture
              name="unlocking"
              text="Three steps: the unlock material is accepted, the device is unlocking, it is not unlocked yet."
            />
          </li>
          <li>
            The device is ready when Tessary asks what you would like to do first.
            <Picture name="ready" text="Harbour 3 is ready. Three buttons: start a file share, launch an instance, open its network." />
            <IfNot>Is it locked again instead? Try once more. If that fails too, restart it first.</IfNot>
          </li>
        </ol>
      </Part>

      <Part id="share-files">
        <ol>
          <li>
            Click <b>Start file share</b> on the last page of <b>Add device</b>. Later, open the device, then <b>Services</b>, and click{' '}
            <b>Start</b> beside <b>File share</b>.
          </li>
          <li>
            Under <b>Allowed hosts</b>, name the computers that may use it. A file share has no passwords: every allowed host can read,
            change and delete all files. While you name none, everyone who reaches the share can.
            <Picture
              name="file-share"
              text="The form of the file share: its port, how it gets its address, and the allowed hosts, with the range 10.20.4.0/24."
            />
          </li>
          <li>
            Click <b>Start file share</b>. Tessary shows the address of the share, with a button that copies it.
            <Picture
              name="file-share-started"
              text="A green message: File share started at 10.20.4.100. Beside it the button Copy address."
            />
            <IfNot>Does another device use the address already? Choose another one in the form, which stays open.</IfNot>
          </li>
          <li>On the other computers, connect to that address as an NFS share.</li>
        </ol>
      </Part>

      <Part id="power-cut">
        <p>A device that lost its power, or was restarted, is locked: nobody reaches its files until you unlock it.</p>
        <Film name="power-cut" />
        <ol>
          <li>
            Under <b>Devices</b>, it stands under <b>Need attention</b>, as “Locked”. Click <b>Unlock</b> in its row.
            <Picture name="locked" text="The list of devices. Quarry north needs attention: it is locked, and has the button Unlock." />
            <IfNot>Does it say “No answer”? It is still starting, or has no power. Wait five minutes, then check its cables.</IfNot>
          </li>
          <li>
            Give the same unlock material as the first time, and click <b>Unlock</b>.
            <Picture name="unlock-again" text="A dialog with the same fields for the unlock material as in Add device, filled in." />
          </li>
          <li>
            Wait a few minutes. You can go on with something else: Tessary tells you when it is unlocked.
            <Picture name="unlocked" text="A green message on top of another page: Quarry north is unlocked." />
          </li>
        </ol>
        <p>
          Devices of a cluster are unlocked together, under <b>Clusters</b>. A device that is far away can be unlocked under{' '}
          <b>Remote devices</b>, without its unlock material.
        </p>
        <Picture
          name="cluster"
          text="The cluster Archive on its way through four steps: unlock devices, share cluster data, join services, ready."
        />
      </Part>

      <Part id="instances">
        <p>An instance is a computer inside the device. It runs one of the images that came with your order.</p>
        <Film name="launch-instance" />
        <ol>
          <li>
            Open the device, then <b>Compute</b>, and click <b>Launch instance</b>.
            <IfNot>
              “Compute is not running”? Start it under <b>Services</b>.
            </IfNot>
          </li>
          <li>
            Give it a name, and choose its image and its size. Below the size stands what is free on the device. Click{' '}
            <b>Launch instance</b>.
            <Picture name="launch" text="The form: the name tide-model-2, an image, a size, and how the instance gets its address." />
            <IfNot>Is there no room? Choose a smaller size, or stop another instance.</IfNot>
          </li>
          <li>
            It runs after a moment. Others reach it at the address in its row.
            <Picture name="instance" text="The list of instances. The new one runs at 10.20.4.101." />
          </li>
        </ol>
      </Part>

      <Part id="afar">
        <p>
          Under <b>Remote devices</b> you unlock and restart devices from anywhere, if they were ordered with remote management and it is
          switched on in their <b>Overview</b>. <b>Orders</b> shows your orders. Both need an account with Brenn.
        </p>
        <ol>
          <li>
            Ask whoever looks after this account for an access key, which has an ID and a secret, and for the domain under which Brenn
            answers.
          </li>
          <li>
            Write the ID and the secret into the text file <code>.brenn/credentials</code> in your home folder. Make the folder and the file
            if they are not there.
            <pre>{'[default]\nbrenn_access_key_id = the ID\nbrenn_secret_access_key = the secret'}</pre>
          </li>
          <li>
            Set the environment variable <code>BRENN_DOMAIN_MAIN</code> of your computer to the domain. Then start Tessary again.
            <IfNot>
              “Tessary does not know where Brenn answers”? Sign out of your computer and in again: only then do programs learn of a new
              variable.
            </IfNot>
          </li>
          <li>
            Under <b>Settings</b>, choose the profile <b>default</b> and your region. “Signed in” appears when Brenn accepts the key.
            <Picture name="account" text="The account in Settings, with a profile and a region. Below them stands Signed in." />
          </li>
          <li>
            Under <b>Remote devices</b>, choose the devices, and click <b>Unlock</b> or <b>Restart</b>. Each begins when the device reports
            next.
            <Picture
              name="remote-devices"
              text="The list of remote devices, each with a box to choose it, its state and its last contact."
            />
          </li>
        </ol>
      </Part>

      <Part id="update">
        <p>
          Have the unlock material at hand, and choose a time when nobody needs the device: an update takes up to an hour, and the device
          restarts.
        </p>
        <ol>
          <li>
            Open the device, then <b>Updates</b>. If the device has internet, click <b>Download</b>. If not, download the package elsewhere
            and hand it over with <b>Upload package</b>.
            <Picture
              name="update"
              text="Version 4.2.1 is installed, 4.3.0 is the latest. Two buttons: Download 4.3.0 and Upload package."
            />
          </li>
          <li>
            Click <b>Install</b>. Files and instances stay available until the device restarts.
            <Picture name="install" text="The way of the update in four steps: it is downloaded, and waits for the button Install 4.3.0." />
          </li>
          <li>Unlock the device when it is back.</li>
        </ol>
      </Part>

      <Part id="trouble">
        <dl>
          <dt>A device does not answer</dt>
          <dd>
            <Picture name="no-answer" text="A warning: Harbour 3 does not answer." />
            Check the power and the network cable of the device.{' '}
            {isPelliq
              ? 'Your network may have given it another address: look it up, then choose'
              : 'If its display shows another address than Tessary, choose'}{' '}
            <b>Change address</b> in the menu of the device.
          </dd>
          <dt>A device shows another certificate</dt>
          <dd>
            <Picture name="other-certificate" text="A warning: Harbour 3 shows another certificate. Beside it the button Compare." />
            If somebody renewed it, compare the fingerprint with them and trust it again. If the device has got another address, choose{' '}
            <b>Change address</b> in its menu. If neither is so, stop: somebody may stand between you and the device.
          </dd>
          <dt>The device does not accept the unlock material</dt>
          <dd>Check that the manifest and the challenge both belong to this device, not to another one of the same order.</dd>
          <dt>It is locked again right after an unlock</dt>
          <dd>Try once more. If that fails too, restart it first.</dd>
          <dt>The storage is almost full</dt>
          <dd>Delete files on the device, or move them to another one. A full device takes no more files.</dd>
          <dt>Anything else</dt>
          <dd>
            Look under <b>Alerts</b> first. Then open <b>Logs and support</b>, save the logs, and open the support channel if Brenn's
            support asks for it. Have the unlock material at hand.
            <Picture name="support" text="The support channel, with the buttons Open channel and Close channel." />
          </dd>
        </dl>
      </Part>
    </Document>
  );
}
