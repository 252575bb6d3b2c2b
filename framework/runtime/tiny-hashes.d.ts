declare module 'tiny-hashes/md5' {
  export default function md5(text: string): string;
}
