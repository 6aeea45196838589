import { beforeEach } from 'vitest';
import { commands } from 'vitest/browser';

// What lies where the last test left the mouse would look hovered.
beforeEach(() => commands.mouse('away'));
