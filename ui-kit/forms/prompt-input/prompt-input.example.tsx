/*
 * Shows the prompt input in its states, with extra actions and content, and with another look. The
 * read-only, disabled, invalid and warning examples keep their own text and ignore what is sent.
 * Those that go through the local wrapper hold the text in state, so typing, sending and emptying
 * can be tried out.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { Button } from '../button/button.tsx';
import { PromptInput, type PromptInputProps } from './prompt-input.tsx';

const question = 'Which devices were locked after the power cut?';
const actions = (
  <>
    <Button variant="icon" icon="file" aria-label="Add log" />
    <Button variant="icon" icon="calendar" aria-label="Choose days" />
  </>
);

export default function PromptInputs() {
  return (
    <>
      <Row name="States">
        <Prompt />
        <PromptInput aria-label="Read-only" defaultValue={question} readOnly onSend={() => {}} />
        <PromptInput aria-label="Disabled" defaultValue={question} disabled onSend={() => {}} />
        <PromptInput aria-label="Disabled and empty" placeholder="Ask about your devices" disabled onSend={() => {}} />
        <PromptInput aria-label="Invalid" defaultValue={question} status="invalid" onSend={() => {}} />
        <PromptInput aria-label="Warning" defaultValue={question} status="warning" onSend={() => {}} />
      </Row>
      <Row name="With actions and content">
        <Prompt secondaryActions={actions} />
        <Prompt secondaryActions={actions} secondaryContent="harbour-gate-4.log" status="invalid" />
      </Row>
      <Row name="Another look">
        <Prompt look={{ 'background-default': '#f2e9fb', 'border-color-default': '#5b2a86', 'color-default': '#45206a' }} />
      </Row>
    </>
  );
}

/**
 * The given props are spread before value, onChange and onSend, so they can replace the label and
 * the placeholder but not the state kept here.
 */
function Prompt(props: Partial<PromptInputProps>) {
  const [text, setText] = useState('');
  const [sent, setSent] = useState('');
  // The input leaves its text in place after sending, so its owner has to empty it. The sent text
  // is kept apart to be shown below.
  const send = (typed: string) => {
    setSent(typed);
    setText('');
  };
  return (
    <div style={{ inlineSize: '100%' }}>
      <PromptInput
        aria-label="Question"
        placeholder="Ask about your devices"
        {...props}
        value={text}
        onChange={({ target }) => setText(target.value)}
        onSend={send}
      />
      {sent && `Sent: ${sent}`}
    </div>
  );
}
