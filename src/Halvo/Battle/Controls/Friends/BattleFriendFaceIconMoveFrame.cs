/*
 * Shows a coloured frame and, from OnFull on, a short flash with a glow that goes on blinking.
 * Setup picks sprites and colour by theme and ends in the resting look. OnFull sets _time to 0,
 * UpdatePerFrame then draws from the curves, and OnNotFull puts the glow out. Hide puts it out as
 * well, and Show brings back the frame alone: the glow waits for the next OnFull.
 */
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>The frame of a friend's face: it flashes when he can move, and blinks from then on.</summary>
public sealed class BattleFriendFaceIconMoveFrame : Component, IUiComponent
{
    const int FrameRate = 30;
    const int BeginFrame = 210;
    const int BlinkFrames = 8;

    static readonly Color red = Color.Parse("#FF0000"), blue = Color.Parse("#00B7FF");
    static readonly AfterEffectsCurveFloat flashScale = new([210, 217], [100, 170], isPercent: true);
    static readonly AfterEffectsCurveFloat flashOpacity = new([211, 217], [100, 0], isPercent: true);
    static readonly AfterEffectsCurveFloat flashColorBlend = new([210, 217], [100, 0], isPercent: true);
    static readonly AfterEffectsCurveFloat glowOnceOpacity = new([210, 213], [100, 0], isPercent: true);
    static readonly AfterEffectsCurveFloat glowLoopOpacity = new([210, 213, 218], [100, 0, 100], isPercent: true);

    [Layout] Image frame = null!;
    [Layout] Image glowBase = null!;
    [Layout] Image glowLoop = null!;
    [Layout] Image glowOnce = null!;
    [Layout] Image flash = null!;

    /// <summary>For the red friend, and for all others.</summary>
    [Layout] Sprite[] frameSprites = [];

    [Layout] Sprite[] glowSprites = [];
    [Layout] Sprite[] glowOnceSprites = [];

    Color _flashColor;
    /// <summary>
    /// Negative means that nothing is running; OnFull sets 0, which corresponds to BeginFrame on
    /// the curves.
    /// </summary>
    float _time = float.MinValue;

    public void Setup(BattleCoreCharacter.ThemeColor themeColor)
    {
        // Each sprite array needs two entries, red at 0 and the other at 1.
        var (index, colour) = themeColor == BattleCoreCharacter.ThemeColor.AllyRed ? (0, red) : (1, blue);
        _flashColor = colour;
        frame.Sprite = frameSprites[index];
        glowBase.Sprite = glowLoop.Sprite = glowSprites[index];
        glowOnce.Sprite = glowOnceSprites[index];
        Show();
    }

    public void OnFull()
    {
        _time = 0;
        SetGlow(true);
    }

    public void OnNotFull()
    {
        // The icon calls this on each frame of an unfilled gauge, so it returns at once when the
        // glow is already out. The look at glowBase lets the first call through if the layout has
        // the glow enabled.
        if (_time < 0 && !glowBase.Enabled) return;
        _time = float.MinValue;
        SetGlow(false);
    }

    public void Show()
    {
        frame.Enabled = true;
        OnNotFull();
    }

    public void Hide()
    {
        frame.Enabled = false;
        OnNotFull();
    }

    public void UpdatePerFrame(float deltaTime)
    {
        if (_time < 0) return;
        var at = _time * FrameRate + BeginFrame;
        var scale = flashScale.Get(at);
        flash.Placement.LocalScale = new(scale, scale, 1);
        flash.RendererColor = Color.Lerp(_flashColor, Color.White, flashColorBlend.Get(at)).WithAlpha(flashOpacity.Get(at));
        glowOnce.RendererColor = Color.White.WithAlpha(glowOnceOpacity.Get(at));
        // The keys at 210 and 218 are both full, so the loop closes without a jump. Half a second
        // in, 15 frames have passed; 15 mod 8 is 7, which reads the curve at 217.
        glowLoop.RendererColor = Color.White.WithAlpha(glowLoopOpacity.Get(BeginFrame + MathUtil.Fmod(at - BeginFrame, BlinkFrames)));
        _time += deltaTime;
    }

    void SetGlow(bool enabled) => glowBase.Enabled = glowLoop.Enabled = glowOnce.Enabled = flash.Enabled = enabled;
}
