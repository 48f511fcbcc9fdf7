using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// Unfolds the body of a popup, with a little spring, and folds it again; a shade behind it comes and goes. All of it moves
/// while the game's time stands still, too.
/// </summary>
public class PopupCommonEffect : BaseScript
{
    const double Frame = Const.spf;
    const float ShadeAlpha = 0.4f;

    static readonly Vector3 folded = new(1, 0, 1);

    [Layout("popupShield")] Image? shade = null;

    /// <summary>The body; the own rectangle unless set.</summary>
    [Layout("targetTransform")] UiRect? body = null;

    Sequence? sequence;

    public Image? popupShield => shade;

    public UiRect targetTransform => body ??= Rect;

    /// <summary>From the start of an opening to the start of a closing.</summary>
    public bool isOpen { get; private set; }

    public Sequence Open(Action? callback = null)
    {
        isOpen = true;
        sequence?.Finish();
        targetTransform.LocalScale = folded;
        if (shade != null)
        {
            Tweens.Kill(shade);
            shade.Object.Active = true;
            shade.FadeTo(ShadeAlpha, 3 * Frame).Unscaled();
        }
        return sequence = new Sequence()
            .Append(targetTransform.ScaleYTo(1, 6 * Frame))
            .Join(targetTransform.ScaleXTo(0.86f, 0))
            .Join(new Sequence().Append(targetTransform.ScaleXTo(1.04f, 4 * Frame)).Append(targetTransform.ScaleXTo(1, 2 * Frame)))
            .Ease(Ease.OutCubic).Unscaled()
            .OnComplete(() =>
            {
                targetTransform.LocalScale = Vector3.One;
                callback?.Invoke();
            });
    }

    public Sequence Close()
    {
        isOpen = false;
        sequence?.Finish();
        var closing = new Sequence()
            .Append(targetTransform.ScaleXTo(0.94f, 2 * Frame))
            .Join(targetTransform.ScaleYTo(0, 2 * Frame).OnComplete(Fold))
            .Unscaled();
        if (shade != null)
        {
            Tweens.Kill(shade);
            closing.Append(shade.FadeTo(0, 2 * Frame));
        }
        return sequence = closing;
    }

    /// <summary>Open at once.</summary>
    public void Show()
    {
        isOpen = true;
        targetTransform.LocalScale = Vector3.One;
        SetShade(ShadeAlpha);
    }

    /// <summary>Folded at once.</summary>
    public void Hide()
    {
        isOpen = false;
        SetShade(0);
        Fold();
    }

    /// <summary>The body has been folded.</summary>
    protected virtual void OnHide() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        targetTransform.LocalScale = folded;
    }

    protected override void Format()
    {
        sequence?.Finish();
        base.Format();
    }

    void Fold()
    {
        targetTransform.LocalScale = folded;
        OnHide();
    }

    void SetShade(float alpha)
    {
        if (shade != null) shade.Color = shade.Color.WithAlpha(alpha);
    }
}
