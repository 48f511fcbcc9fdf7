/*
 * Animates one icon into and out of the row and holds the state its owner asks for: shown, hiding
 * or hidden. Hiding is a flag of its own, while hidden means that the object is inactive. Show and
 * Hide both work from the size and scale that OnCreate recorded, and an icon may go through them
 * many times.
 */
using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>One sign in the row of what works on a fighter. It is known by its picture.</summary>
public sealed class BattleSkillEffectIcon : Component, IUiComponent, IDisposable
{
    const float Swollen = 1.35f;

    static readonly Color grey = new(0.5f, 0.5f, 0.5f);

    [Layout] Image? iconImage = null;
    [Layout] LayoutElement layoutElm = null!;

    float defaultWidth;
    float defaultHeight;
    Vector3 defaultScale;

    /// <summary>It is on its way out.</summary>
    public bool isHiding { get; private set; }

    public bool isHidden => !Object.Active;

    public Sprite? sprite { get; private set; }

    public bool IsDisposed => iconImage == null;

    /// <summary>Comes at the end of the row, after a second.</summary>
    public void Show(Sprite sprite)
    {
        Tweens.Kill(Object);
        // An icon can be shown again before its Hide has ended, so the flag is not left to the end
        // of that animation.
        isHiding = false;
        Object.Active = true;
        Object.MoveToFront();
        (layoutElm.PreferredWidth, layoutElm.PreferredHeight) = (defaultWidth, defaultHeight);
        this.sprite = sprite;
        iconImage!.ReplaceSprite(sprite);
        // At scale 0 nothing is seen during the second that the colour step takes. Then the icon
        // swells to 1.35 times its scale and settles, 1.45 seconds in all.
        Rect.LocalScale = Vector3.Zero;
        new Sequence().Append(iconImage!.ColorTo(Color.White, 1)).Append(Rect.ScaleTo(defaultScale * Swollen, 0.225)).Append(Rect.ScaleTo(defaultScale, 0.225)).Target(this);
    }

    public void Hide()
    {
        Tweens.Kill(Object);
        isHiding = true;
        new Sequence().Append(iconImage!.ColorTo(grey, 0.125)).Join(Rect.ScaleTo(defaultScale * Swollen, 0.125)).Append(Rect.ScaleTo(0, 0.125)).Target(this).OnComplete(() =>
        {
            // This is reached after 0.25 seconds; from then on isHidden is true and the icon can
            // be used for another picture.
            isHiding = false;
            Object.Active = false;
        });
        // The row closes up.
        new Sequence().Append(layoutElm.PreferredWidthTo(defaultWidth, 0.5)).Join(layoutElm.PreferredHeightTo(0, 0.5)).Target(this);
    }

    /// <summary>
    /// Letting go of the image is what marks the icon as disposed. The object itself is left for
    /// the owner to destroy.
    /// </summary>
    public void Dispose() => iconImage = null;

    /// <summary>
    /// Recorded before any animation runs, because Hide takes the preferred height down to 0 and
    /// Show needs the old value to open the place again.
    /// </summary>
    protected override void OnCreate() =>
        (defaultWidth, defaultHeight, defaultScale) = (layoutElm.PreferredWidth, layoutElm.PreferredHeight, Rect.LocalScale);
}
