using System;
using Engine;

namespace Halvo;

/// <summary>A screen that unfolds over the present one and goes again. Nothing can be touched while it does so.</summary>
public abstract class PopupSceneRoot : SceneRoot
{
    readonly ShieldObject motion = new(ShieldObject.Type.None);

    /// <summary>From the first wish to close on.</summary>
    public bool isClosing { get; private set; }

    [Layout] protected PopupCommonEffect popupEffect = null!;

    public override void StartScene()
    {
        base.StartScene();
        isClosing = false;
        // Half filled it can still be closed; folded it would lie over the screen for ever.
        Guard.Run(Show);
        motion.Enable(ShieldObject.Type.Clear);
        popupEffect.Open().OnEnd(motion.Dispose);
    }

    public override bool TryClose()
    {
        Close();
        return true;
    }

    [Layout] public void OnClickCancel() => Close();

    public virtual void Close()
    {
        if (isClosing) return;
        isClosing = true;
        motion.Enable(ShieldObject.Type.Clear);
        popupEffect.Close().OnComplete(() => Guard.Run(OnClosed)).OnEnd(motion.Dispose);
    }

    /// <summary>Makes room for a popup that belongs to this one, which calls <see cref="Unfold"/> when it has closed.</summary>
    protected void Fold(Action onFolded)
    {
        if (isClosing) return;
        motion.Enable(ShieldObject.Type.Clear);
        popupEffect.Close().OnComplete(() => Guard.Run(onFolded)).OnEnd(motion.Dispose);
    }

    protected void Unfold()
    {
        if (isClosing || this.IsGone() || !Object.Active) return;
        motion.Enable(ShieldObject.Type.Clear);
        popupEffect.Open().OnEnd(motion.Dispose);
    }

    /// <summary>Touches are kept away until the screen is there.</summary>
    protected static void Open<T>(SceneManager sceneManager, object? param = null) where T : PopupSceneRoot
    {
        var loading = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<T>(loading.Dispose, param);
    }

    /// <summary>Fills the screen before it unfolds.</summary>
    protected abstract void Show();

    /// <summary>It has folded: removes the screen and tells who waits.</summary>
    protected abstract void OnClosed();

    protected override void Format()
    {
        base.Format();
        motion.Dispose();
    }
}
