using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>One kind of loot: it flashes and counts up when something has arrived.</summary>
public sealed class BattleTopInfoPveCounterItem : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const int CountupFactor = 8;
    const float FrameRate = 30, Resting = -1;

    static readonly AfterEffectsCurveFloat
        Scale = new([1, 3, 5, 7, 9, 11], [1, 1.6f, 0.9f, 1.05f, 0.95f, 1]),
        TriToneBlend = new([0, 1, 5], [1, 0, 1]);

    [Layout] Image icon = null!;
    [Layout] Image iconWhitened = null!;
    [Layout] Text countText = null!;

    int countGoal;
    int countCurrent;
    float frame = Resting;

    public UiRect iconTransform => icon.Rect;

    public SceneObject sceneObject => Object;

    public bool IsDisposed { get; private set; }

    public void Setup(Sprite? iconSprite, Sprite? iconWhitenedSprite)
    {
        (icon.Sprite, iconWhitened.Sprite) = (iconSprite, iconWhitenedSprite);
        iconWhitened.Color = Color.White.WithAlpha(0);
        (countGoal, countCurrent, frame, countText.Value) = (0, 0, Resting, "0");
    }

    public void Play(int addingCount)
    {
        countGoal += addingCount;
        frame = 0;
    }

    public void UpdatePerFrame(float deltaTime)
    {
        if (frame < 0) return;
        var scale = Scale.Get(frame);
        icon.Rect.LocalScale = new Vector3(scale, scale, 1);
        iconWhitened.Color = Color.White.WithAlpha(1 - TriToneBlend.Get(frame));
        CountUp();
        frame = frame >= Scale.duration && countCurrent == countGoal ? Resting : frame + deltaTime * FrameRate;
    }

    public void Dispose() => IsDisposed = true;

    /// <summary>An eighth of what is missing.</summary>
    void CountUp()
    {
        var rest = countGoal - countCurrent;
        if (rest == 0) return;
        countCurrent += rest is > 0 and < CountupFactor ? 1 : rest / CountupFactor;
        countText.Value = countCurrent.ToString(Const.ThreeDigitComma);
    }
}
