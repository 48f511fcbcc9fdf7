using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Unfolds a popup and folds it again, with a shade behind it.</summary>
public class PopupCommonEffect : BaseScript
{
    const float Frame = 1 / 30f;

    [Layout] Image? popupShield = null;
    [Layout] UiRect? targetTransform = null;

    Sequence? sequence;

    public bool isOpen { get; private set; }

    UiRect Body => targetTransform ??= Rect;

    public Sequence Open(Action? callback = null)
    {
        Hide();
        isOpen = true;
        if (popupShield != null)
        {
            popupShield.Object.Active = true;
            Fade(0.4f, 3);
        }
        return Run(new Sequence().Append(Body.ScaleYTo(1, 6 * Frame)).Call(() => callback?.Invoke()));
    }

    public Sequence Close()
    {
        isOpen = false;
        if (popupShield != null) Fade(0, 4);
        return Run(new Sequence().Append(Body.ScaleYTo(0, 2 * Frame)).Wait(2 * Frame));
    }

    public void Show() => Set(true, 1, 0.4f);

    public void Hide() => Set(false, 0, 0);

    protected override void OnCreate()
    {
        base.OnCreate();
        Hide();
    }

    Sequence Run(Sequence next)
    {
        sequence?.Finish();
        return sequence = next.Unscaled().Target(this);
    }

    void Set(bool open, float height, float shade)
    {
        isOpen = open;
        Body.LocalScale = new Vector3(1, height, 1);
        if (popupShield != null) popupShield.Color = popupShield.Color with { A = shade };
    }

    void Fade(float alpha, int frames) => popupShield!.FadeTo(alpha, frames * Frame).Unscaled();
}
