/** A picture or another thing that a message shows above its text. */
export class ChatDisplay<Data = any> {
  /** What is shown, and with which data. */
  constructor(
    /** A value of `ChatMediaTypes`. */
    public Type = '',
    public Data?: Data,
  ) {}
}

export class ChatImageData {
  MediaName = '';
  /** The asset folder. */
  MediaPath = '';
  /** A value of `ImageDisplayModes`. */
  DisplayType = '';
}

export class ChatVideoData {
  MediaName = '';
  MediaPath = '';
  Duration = '';
}

export class ChatInfoCardData {
  InfoCard?: { Title: string };
}

/** One line of a list. */
export class ChatListItem {
  constructor(
    public Title = '',
    /** The class of the line's icon. */
    public Class = '',
  ) {}
}

export class ChatListData {
  List: ChatListItem[] = [];
  Title = '';
}

export class ChatProgressData {
  Value = 0;
  Total = 0;
  /** A whole number from 0 to 100. */
  Percent = 0;
}

/** The report that a person may download; its flags say how far that has got. */
export class ChatPdfData {
  Receive = 0;
  /** The report's address, once it is known. */
  URL = '';
  /** Names the card's picture. */
  Alias = '';
  Delivered = false;
  LocalURL = '';
  CDVFileURL = '';
  Loading = false;
  Title = '';
  Downloaded = false;
  Downloading = false;
  /** The last attempt failed. */
  Error = false;
}

export class ChatRadialData {
  Value = 0;
  Total = 0;
  Percent = 0;
  Class = '';
  Title = '';
}
