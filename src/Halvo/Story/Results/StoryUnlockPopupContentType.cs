namespace Halvo;

public enum StoryUnlockPopupContentType { Character = 0, CharacterStory = 1, LimitBreak = 2 }
