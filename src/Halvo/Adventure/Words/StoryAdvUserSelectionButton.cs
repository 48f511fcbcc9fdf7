/*
 * Fades an answer in with Show and out with Leave, which belong together: Show starts an endless
 * glint that Leave has to stop.
 */
using Engine;

namespace Halvo;

/// <summary>One answer. A glint runs through it while it waits.</summary>
public sealed class StoryAdvUserSelectionButton : BaseScript, IUiComponent
{
    [Layout] CanvasGroup group = null!;
    [Layout] Text text = null!;
    [Layout] Image glint = null!;

    /// <summary>Covers the one that is chosen.</summary>
    [Layout] Image flash = null!;

    Tween? glinting;

    public float Measure(string text) => this.text.Measure(text).X;

    public Tween Show(string text, float width)
    {
        this.text.Value = text;
        Rect.Width = width;
        // Undoes the growth to 1.4 that a chosen button kept from its last Leave.
        Rect.LocalScale = System.Numerics.Vector3.One;
        group.Alpha = 0;
        flash.Enabled = false;
        glint.Color = Color.White.WithAlpha(0);
        // Two short flashes after a pause of 1.3, then 2.7 of rest, over and over.
        glinting = new Sequence().Wait(1.3).Append(glint.FadeTo(0.5f, 4 * Const.spf)).Append(glint.FadeTo(0, 4 * Const.spf)).Append(glint.FadeTo(0.5f, 4 * Const.spf)).Append(glint.FadeTo(0, 4 * Const.spf)).Wait(2.7).Loops(-1);
        return group.FadeTo(1, 8 * Const.spf);
    }

    public Sequence Leave(bool isChosen)
    {
        glinting?.Kill();
        glint.Color = Color.White.WithAlpha(0);
        flash.Enabled = isChosen;
        var steps = new Sequence().Append(group.FadeTo(0, 6 * Const.spf));
        // Join lets the growth run together with the fade; Append would let it begin when nothing
        // is seen any more.
        return isChosen ? steps.Join(Rect.ScaleTo(1.4f, 6 * Const.spf)) : steps;
    }
}
