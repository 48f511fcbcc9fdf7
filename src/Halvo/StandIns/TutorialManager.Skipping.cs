namespace Halvo;

/// <summary>Leaving the lessons out.</summary>
public sealed partial class TutorialManager
{
    public bool isSkipWindowOpen => false;

    public SkipWindow tutorialSkipWindow { get; } = new();

    public sealed class SkipWindow
    {
        public void OnClickCancelButton() { }
    }
}
