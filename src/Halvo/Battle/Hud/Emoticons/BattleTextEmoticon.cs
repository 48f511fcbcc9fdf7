/*
 * Writes an emoticon's text into a balloon built from a centre and two sides. Setup sets the text
 * and the sprites and then has Resize stretch both sides by the same amount, so the centre keeps
 * its own width.
 */
using Engine;

namespace Halvo;

/// <summary>A balloon as wide as its text. Its tail stays in the middle.</summary>
public sealed class BattleTextEmoticon : EmoticonAnimation
{
    /// <summary>
    /// How far the text may reach beyond the stretched part on each side.
    /// </summary>
    const float Overlap = 15;

    [Layout] BalloonSprites yellow = new();
    [Layout] BalloonSprites blue = new();
    [Layout] UiRect balloonRoot = null!;
    [Layout] Image center = null!;
    [Layout] Image left = null!;
    [Layout] Image right = null!;
    [Layout] Text label = null!;

    public override bool xOffsetEnabled => false;

    public override void Setup(bool isLeft, EmoticonType type)
    {
        label.Value = type.ToString();
        var sprites = type.internalId == EmoticonType.InternalId.NavigationReaction ? blue : yellow;
        (center.Sprite, left.Sprite, right.Sprite) = (sprites.center, sprites.side, sprites.side);
        // Comes last, since it measures the text and the sprites just set.
        Resize();
    }

    void Resize()
    {
        // A text 100 wide gives 50 - 15 = 35 for each side. With side sprites of 20 and a centre
        // of 30 the balloon becomes 55 + 30 + 55 = 140 wide.
        var half = label.PreferredWidth / 2 - Overlap;
        left.Rect.SetSizeDeltaX(left.Sprite!.Size.X + half);
        right.Rect.SetSizeDeltaX(right.Sprite!.Size.X + half);
        balloonRoot.SetSizeDeltaX(left.Rect.SizeDelta.X + center.Rect.SizeDelta.X + right.Rect.SizeDelta.X);
    }

    sealed class BalloonSprites
    {
        [Layout] public Sprite? center = null;
        [Layout] public Sprite? side = null;
    }
}
