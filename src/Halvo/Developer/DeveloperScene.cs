using System;

namespace Halvo;

/// <summary>A screen that players cannot open, whatever names it.</summary>
public abstract class DeveloperScene : SceneRoot
{
    public sealed override void InitAsync(Action onComplete)
    {
        if (DeveloperTools.areThere) Prepare(() => base.InitAsync(onComplete));
        else
        {
            sceneManager.CancelLoading();
            base.InitAsync(onComplete);
        }
    }

    /// <summary>Fetches what the screen needs.</summary>
    protected virtual void Prepare(Action onReady) => onReady();
}
