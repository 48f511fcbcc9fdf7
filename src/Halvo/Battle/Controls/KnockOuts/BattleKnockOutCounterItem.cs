/*
 * Switches a lamp between its two images and lets it swell for a moment when it lights up. Setup
 * chooses the side's sprite and leaves the lamp off; TurnToOn starts the clock that UpdatePerFrame
 * runs down.
 */
using Engine;

namespace Halvo;

/// <summary>A lamp for one knock-out.</summary>
public sealed class BattleKnockOutCounterItem : Component, IUiComponent
{
    /// <summary>
    /// Counted in frames: three at 30 a second make a tenth of a second.
    /// </summary>
    const int Duration = 3;
    const int FrameRate = 30;

    static readonly AfterEffectsCurveFloat scaleCurve = new([0, 1, 3], [100, 250, 100], isPercent: true);

    [Layout] Sprite onSpriteFriend = null!;
    [Layout] Sprite onSpriteEnemy = null!;
    [Layout] Image onImage = null!;
    [Layout] Image offImage = null!;

    float _time = float.MinValue;

    /// <summary>Where the soul of the fallen flies to.</summary>
    public UiRect rectTransform => Rect;

    public bool playing => _time >= 0;

    public void Setup(bool isFriendScore, float x)
    {
        onImage.Sprite = isFriendScore ? onSpriteFriend : onSpriteEnemy;
        Rect.SetAnchoredPositionX(Rect.AnchoredPosition.X + x);
        TurnToOff();
    }

    public void TurnToOn()
    {
        // The sound comes with each call, even if the lamp is already lit.
        BaseScene.PlaySe("se_ko_up");
        (offImage.Enabled, onImage.Enabled, _time) = (false, true, 0);
    }

    public void TurnToOff() => (offImage.Enabled, onImage.Enabled, _time) = (true, false, float.MinValue);

    public void UpdatePerFrame(float deltaTime)
    {
        if (!playing) return;
        var frame = _time * FrameRate;
        var scale = scaleCurve.Get(frame);
        onImage.Placement.LocalScale = new(scale, scale, 1);
        // The end is checked after the scale is set, so the update that reaches frame 3 still
        // draws the return to 100%.
        _time = frame >= Duration ? float.MinValue : _time + deltaTime;
    }
}
