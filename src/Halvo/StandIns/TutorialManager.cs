using System;
using Engine;

namespace Halvo;

public sealed class TutorialManager : Component
{
    public bool growthTutorialStarted => false;

    public bool growthTutorialCompleted => false;

    public void SpotlightHide(Action? onComplete) => onComplete?.Invoke();
}
