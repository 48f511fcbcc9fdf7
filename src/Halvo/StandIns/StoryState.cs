namespace Halvo;

public sealed class StoryState
{
    static readonly StoryState state = new();

    public bool isTutorialForAutoPassed { get; set; }
    public bool isTutorialForPinPassed { get; set; }

    public static StoryState Obtain() => state;
}
