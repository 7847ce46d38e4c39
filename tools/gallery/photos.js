const http = require('node:http');
const { require: requireTypeScript } = require('tsx/cjs/api');

let marketplace;

/** Photos come from a local marketplace, which starts with the first one that the page asks for. */
module.exports = (middleware) => async (request, response, next) => {
  if (!request.url.startsWith('/image/upload/')) {
    return middleware(request, response, next);
  }
  marketplace ??= requireTypeScript('../../sandbox/start.ts', __filename).startSandbox();
  const { url } = await marketplace;
  http.get(url + request.url, { headers: request.headers }, (answer) => {
    response.writeHead(answer.statusCode, answer.headers);
    answer.pipe(response);
  });
};
