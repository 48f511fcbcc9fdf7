using System;
using Engine;

namespace Halvo;

public sealed class TutorialManager : Component
{
    public enum TagName { Tutorial1 = 0, Tutorial2 = 1, Tutorial3 = 2, TutorialHeader = 3, TutorialCharacter = 4, TutorialBackButton = 5, Untagged = 6 }

    public bool isSkipWindowOpen => false;

    public SkipWindow tutorialSkipWindow { get; } = new();

    public bool isSpotlightDisplayed => false;

    public bool isHandDisplayed => false;

    public TagName? lastWithoutDisableTagName => null;

    /// <summary>The player is shown where his first presents lie.</summary>
    public bool tutorialPresentBoxFlag { get; set; }

    public bool unionTutorialStarted { get; set; }

    public bool isCharacterInstantiated => false;

    public Character? character => null;

    public bool growthTutorialStarted { get; set; }

    public bool growthTutorialCompleted => false;

    public void SpotlightHide(Action? onComplete) => onComplete?.Invoke();

    public void ResetCharacter() { }

    public sealed class SkipWindow
    {
        public void OnClickCancelButton() { }
    }

    public sealed class Character : Component
    {
        public SceneObject tutorialShield => Object;
    }
}
