import { greeting } from './greeting';

const server = {
  port: 8081,
  wantedPort: 8081,
  members: [{ email: 'owner@example.com', kind: 'pet parent' }],
};

test('leaves out the sign-ins of the sandbox if the app uses another marketplace', () => {
  expect(greeting(server)).toContain('owner@example.com');
  const elsewhere = greeting({ ...server, marketplace: 'https://www.example.org' });
  expect(elsewhere).toContain('https://www.example.org');
  expect(elsewhere).not.toMatch(/pawprint|owner@/);
});

test('says if another program uses the port of the README', () => {
  expect(greeting(server)).not.toContain('is taken');
  expect(greeting({ ...server, port: 8082 })).toContain('Port 8081 is taken');
});
