import { connect } from 'node:net';

const LOOPBACKS = ['127.0.0.1', '::1'];

const answers = (host: string, port: number) =>
  new Promise<boolean>((resolve) => {
    const socket = connect({ host, port });
    socket.once('error', () => resolve(false));
    socket.once('connect', () => {
      socket.destroy();
      resolve(true);
    });
  });

/** A browser may take "localhost" to mean either address. */
export async function isListening(port: number) {
  return (await Promise.all(LOOPBACKS.map((host) => answers(host, port)))).includes(true);
}

/** Ends the program with an explanation when one of the ports is taken. */
export async function requireFreePorts(ports: number[]) {
  for (const port of ports) {
    if (!(await isListening(port))) continue;
    console.error(`Port ${port} is in use. Is Marvix already running? Stop it, then start again.`);
    process.exit(1);
  }
}
