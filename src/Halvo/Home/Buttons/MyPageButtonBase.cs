using System;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>A large button of the home: a splash grows out of it over the whole screen before it acts.</summary>
public abstract class MyPageButtonBase : BaseScript, IUiComponent
{
    const double FadeDuration = 0.08;
    const double GrowDuration = 0.24;

    /// <summary>All buttons of a screen may share one: it jumps to the button that is tapped.</summary>
    [Layout] protected SceneObject clickEffect = null!;

    [Layout] protected Image clickEffectBG = null!;
    [Layout] protected float maximizeScale = 9.1f;

    [Inject] protected ComicTransition comicTransition = null!;
    [Inject] TutorialManager guide = null!;

    Vector2 bgSizeDelta;

    [Layout]
    public virtual void OnClickButton()
    {
        EndPointing();
        PlaySplash(null);
    }

    public Vector2 GetScreenPoint() => Rect.LocalToScreen((new Vector2(0.5f) - Rect.Pivot) * Rect.Size, BaseScene.instance!.camera2d);

    protected virtual void OnClickButtonAnimationComplete() { }

    /// <summary>Whoever was shown the way is on it.</summary>
    protected void EndPointing()
    {
        if (guide.isSpotlightDisplayed) guide.SpotlightHide();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        bgSizeDelta = clickEffectBG.Rect.SizeDelta;
    }

    /// <summary>Touches are kept away until it has ended.</summary>
    protected void PlaySplash(Action? onGrow)
    {
        var shield = new ShieldObject(ShieldObject.Type.Clear);
        var splash = clickEffectBG;
        clickEffect.Active = true;
        clickEffect.Placement.Position = Placement.Position;
        splash.Rect.SizeDelta = bgSizeDelta;
        splash.Color = splash.Color.WithAlpha(0);
        var grow = splash.Rect.ResizeTo(bgSizeDelta * maximizeScale, GrowDuration);
        if (onGrow != null) grow.OnUpdate(onGrow);
        new Sequence().Append(splash.FadeTo(1, FadeDuration)).Append(grow).Target(this).OnEnd(shield.Dispose).OnComplete(() =>
        {
            OnClickButtonAnimationComplete();
            ClearSplash();
        });
    }

    /// <summary>It goes with the screen; if that stays, because it was refused, the home must be seen again.</summary>
    void ClearSplash()
    {
        if (comicTransition.isExecute) comicTransition.onTransitionCompleteOnce += HideSplash;
        else if (sceneManager.isLoading) sceneManager.AddOnFinishLoadingOnce(HideSplash);
        else HideSplash();
    }

    void HideSplash()
    {
        if (!clickEffect.IsGone()) clickEffect.Active = false;
    }
}
