/** A certificate's fingerprint in two lines, as people compare it. */
export function Fingerprint({ value }: { value: string }) {
  const middle = Math.ceil(value.length / 2);
  return (
    <code className="fingerprint">
      {value.slice(0, middle)}
      <wbr />
      {value.slice(middle)}
    </code>
  );
}
