/** A picture or document that the user has picked on the device. */
export type PickedFile = { uri: string; name: string; type: string };

export type AppendFile = (form: FormData, field: string, file: PickedFile) => Promise<void>;
