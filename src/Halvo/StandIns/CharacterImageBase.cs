namespace Halvo;

public class CharacterImageBase
{
    public enum EyeType { Open = 0, Close = 1 }

    public enum MouthType { Open = 0, Close = 1 }

    public enum MouthTweenType { Stoped = 0, Tweening = 1, WillStopAfterClose = 2, WillStopAfterOpen = 3 }
}
