/** Collects the addresses that the code under test hands to the shell, and keeps the test page where it is. */
export function shellAddresses(): string[] {
  const addresses: string[] = [];
  navigation.addEventListener('navigate', (event) => {
    if (!event.destination.url.startsWith('kqapp:')) return;
    event.preventDefault();
    addresses.push(event.destination.url);
  });
  return addresses;
}
