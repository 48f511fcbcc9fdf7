using System;

namespace Halvo.Tests.Root;

/// <summary>A screen that finds out while it opens that it cannot.</summary>
public sealed class Refusing : SceneRoot
{
    public override void InitAsync(Action onComplete)
    {
        sceneManager.CancelLoading();
        base.InitAsync(onComplete);
    }
}
