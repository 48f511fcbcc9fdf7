/*
 * Turns a coin through its sprites while BattleDropFlyingObject moves it. The flight starts at
 * once, since nothing here sets TimeOffset.
 */
using Engine;

namespace Halvo;

public sealed class BattleCoinAnimation : BattleDropFlyingObject
{
    const int FramesPerSprite = 3;

    /// <summary>The coin as it turns.</summary>
    [Layout] Sprite[] sprites = [];

    [Layout] Image image = null!;

    /// <summary>
    /// No valid index, so the first update sets a sprite.
    /// </summary>
    int currentIndex = -1;

    protected override float Duration => 0.86f;

    public override void SetVisibility(bool visible) => image.Enabled = visible;

    protected override void UpdateInternalAnimation(float deltaTime)
    {
        // Three frames for each sprite: frame 7.5 becomes 7, and 7 / 3 picks index 2. The list
        // must not be empty, for the remainder by zero throws.
        var index = (int)Frame / FramesPerSprite % sprites.Length;
        if (index != currentIndex)
        {
            currentIndex = index;
            image.Sprite = sprites[index];
            image.SetNativeSize();
        }
        Frame = (Frame + deltaTime * FrameRate) % (FramesPerSprite * sprites.Length);
    }
}
