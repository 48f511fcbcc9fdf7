/*
 * One reusable arrow. Set ties it to a player and shows it; after that SetAnchoredPosition must be
 * called before every UpdatePerFrame, or the arrow frees itself. Whether it is free is read from
 * the image being disabled.
 */
using System;
using System.Numerics;
using Engine;

namespace Halvo;

public sealed class BattleOffscreenPlayerIndicatorItem : Component, IUiComponent, IDisposable
{
    /// <summary>
    /// Frames per second and frames per round; the swing repeats every two thirds of a second.
    /// </summary>
    const float FrameRate = 30, Duration = 20;

    /// <summary>
    /// Frames and offsets: back to -6 at frame 12, over to 8 at frame 14, at rest again at 17.
    /// </summary>
    static readonly AfterEffectsCurveFloat CursorX = new([10, 12, 14, 17], [0, -6, 8, 0]);

    [Layout] Image cursorImage = null!;
    [Layout] Sprite? spriteFriend = null;
    [Layout] Sprite? spriteEnemy = null;

    BattleGamePlayer? player;
    float originalCursorX;
    bool isPlaced;

    public bool isLeft { get; private set; }

    public void Setup() => originalCursorX = cursorImage.Rect.X;

    public void Set(BattleGamePlayer player, bool isLeft, bool isFriend)
    {
        (this.player, this.isLeft) = (player, isLeft);
        cursorImage.Enabled = true;
        cursorImage.Sprite = isFriend ? spriteFriend : spriteEnemy;
        // One picture serves both sides; the left one is mirrored.
        Rect.LocalScale = new Vector3(isLeft ? -1 : 1, 1, 1);
    }

    public void SetAnchoredPosition(Vector2 position)
    {
        Rect.AnchoredPosition = position;
        isPlaced = true;
    }

    public bool IsMatch(BattleGamePlayer player) => this.player == player;

    public bool IsHidden() => !cursorImage.Enabled;

    /// <summary>Free again as soon as nobody has placed it.</summary>
    public void UpdatePerFrame(float time)
    {
        if (isPlaced) cursorImage.Rect.AnchoredPosition = new Vector2(originalCursorX + CursorX.Get(time * FrameRate % Duration), 0);
        else Free();
        // The mark holds for one frame only.
        isPlaced = false;
    }

    public void Dispose() => Free();

    void Free()
    {
        cursorImage.Enabled = false;
        // Without this IsMatch would still find the player and return a hidden item that nobody
        // enables.
        player = null;
    }
}
