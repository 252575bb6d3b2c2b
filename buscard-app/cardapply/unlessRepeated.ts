/** Who comes back to a form and sends the same again sends nothing new: the answer to it still counts. */
export function unlessRepeated<Form, Answer>(
  send: (form: Form) => Promise<Answer | undefined>,
): (form: Form) => Promise<Answer | undefined> {
  let sent = '';
  let answer: Answer | undefined;
  return async (form) => {
    const asText = JSON.stringify(form);
    if (!answer || asText !== sent) {
      answer = await send(form);
      sent = asText;
    }
    return answer;
  };
}
