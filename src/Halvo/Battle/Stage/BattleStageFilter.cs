/*
 * Draws three layers that switch on and off independently. Black stays at the alpha it was given,
 * while the boss tint and the flash are animated by UpdatePerFrame from timers that SetBoss and
 * Flash set back to zero. OnCreate starts with all three off.
 */
using System;
using Engine;

namespace Halvo;

/// <summary>Three layers over the whole board: a veil, the tint of a boss, a flash.</summary>
public sealed class BattleStageFilter : Component, IPerFrameUpdatableComponent
{
    const float FlashFadePerSecond = 3.75f;
    const float BossFadePerSecond = 6;

    [Layout] SpriteRenderer boss = null!;
    [Layout] SpriteRenderer? black = null!;
    [Layout] SpriteRenderer flash = null!;

    float _flashTime, _bossTime;

    public enum DrawOrder { UnderAvatarShadow = 0, UnderRangeView = 1, OverRangeView = 2, AboveAll = 3 }

    public SceneObject sceneObject => Object;

    public bool IsDisposed => black == null;

    /// <param name="alpha">Of black.</param>
    public void EnableBlack(DrawOrder order, float alpha)
    {
        black!.Enabled = true;
        black.Color = new Color(0, 0, 0, alpha);
        // The enum's numbers do not rank the layers: UnderAvatarShadow is 0 but sorts at -24000,
        // above OverRangeView at -25000.
        black.Order = order switch
        {
            DrawOrder.UnderAvatarShadow => BattleStage.SortingOrder.UnderAvatarShadow,
            DrawOrder.UnderRangeView => BattleStage.SortingOrder.UnderRangeView,
            DrawOrder.OverRangeView => BattleStage.SortingOrder.OverRangeView,
            DrawOrder.AboveAll => BattleStage.SortingOrder.AboveAll,
            _ => 0,
        };
    }

    public void DisableBlack() => black!.Enabled = false;

    /// <summary>Fades in; goes at once.</summary>
    public void SetBoss(bool enabled)
    {
        boss.Enabled = enabled;
        boss.Color = Color.White with { A = 0 };
        _bossTime = 0;
    }

    public void Flash()
    {
        flash.Enabled = true;
        _flashTime = 0;
    }

    public void UpdatePerFrame(float deltaTime)
    {
        if (flash.Enabled) UpdateFlash(deltaTime);
        if (!boss.Enabled) return;
        // Alpha is set before the time is added, so the first frame after SetBoss shows 0; at 0.1
        // seconds it is 0.6, and from a sixth of a second on it stays at 1.
        boss.Color = boss.Color with { A = Math.Clamp(_bossTime * BossFadePerSecond, 0, 1) };
        _bossTime += deltaTime;
    }

    public void Dispose() => (boss, black, flash) = (null!, null, null!);

    protected override void OnCreate()
    {
        boss.Enabled = black!.Enabled = flash.Enabled = false;
        boss.Order = flash.Order = BattleStage.SortingOrder.AboveAll;
    }

    void UpdateFlash(float deltaTime)
    {
        var alpha = 1 - _flashTime * FlashFadePerSecond;
        // Tests alpha before it is clamped: at 0.2 seconds it is 0.25, at 0.28 it is -0.05 and the
        // layer goes off.
        if (alpha < 0) (flash.Enabled, _flashTime) = (false, 0);
        flash.Color = flash.Color with { A = Math.Clamp(alpha, 0, 1) };
        _flashTime += deltaTime;
    }
}
