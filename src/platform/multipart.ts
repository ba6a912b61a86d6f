export type FilePart = { field: string; name: string; type: string };

/** What stands before and after the file's content in a form upload: text fields first, in their order. */
export const multipart = (boundary: string, fields: Record<string, string>, file: FilePart) => ({
  before: [
    ...Object.entries(fields).map(
      ([name, text]) => `--${boundary}\r\nContent-Disposition: form-data; name="${name}"\r\n\r\n${text}\r\n`,
    ),
    `--${boundary}\r\nContent-Disposition: form-data; name="${file.field}"; filename="${file.name}"\r\n`,
    `Content-Type: ${file.type}\r\n\r\n`,
  ].join(''),
  after: `\r\n--${boundary}--\r\n`,
});
