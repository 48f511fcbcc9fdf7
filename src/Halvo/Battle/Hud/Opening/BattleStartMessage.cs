using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Calls out that a quest's battle begins.</summary>
public sealed class BattleStartMessage : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const float FrameRate = 30;
    const int Duration = 58;

    static readonly Curve RootX = Curve.Parse("0:1136 5:0");
    static readonly Curve BattleX = Curve.Parse("5:1136 8:0");
    static readonly Curve BackgroundAlpha = Curve.Parse("47:1 55:0");
    static readonly Curve BattleAlpha = Curve.Parse("8:1 10:0.75 12:1 14:0.75 16:1 18:0.75 20:1 22:0.75 24:1 34:1 35:0");
    static readonly Curve StartAlpha = Curve.Parse("35:0 36:1 47:1 55:0");
    static readonly Curve FirstEchoAlpha = Curve.Parse("36:0 37:1 42:0");
    static readonly Curve FirstEchoScale = Curve.Parse("37:1 42:2.5");
    static readonly Curve SecondEchoAlpha = Curve.Parse("34:0 35:1 40:0");
    static readonly Curve SecondEchoScale = Curve.Parse("35:1 40:2.5");
    static readonly Curve FlashAlpha = Curve.Parse("35:0 36:1 39:0 54:0.5 55:1 58:0");

    [Layout] CanvasGroup backgroundCanvasGroup = null!;
    [Layout] Image battleImage = null!;
    [Layout] Image start0Image = null!;
    [Layout] Image start1Image = null!;
    [Layout] Image start2Image = null!;
    [Layout] Image flashImage = null!;

    SoundTimelinePlayer? sounds;
    float frame;

    public SceneObject sceneObject => Object;

    public bool isPlaying => frame < Duration;

    public bool IsDisposed { get; private set; }

    /// <summary>Starts the message.</summary>
    public void Setup()
    {
        frame = 0;
        sounds = new SoundTimelinePlayer(frameRate: FrameRate).Add(0, "se_battle_start");
        UpdatePerFrame(0);
    }

    public void UpdatePerFrame(float deltaTime)
    {
        SetX(Rect, RootX.At(frame));
        SetX(battleImage.Rect, BattleX.At(frame));
        backgroundCanvasGroup.Alpha = BackgroundAlpha.At(frame);
        SetAlpha(battleImage, BattleAlpha.At(frame));
        SetAlpha(start0Image, StartAlpha.At(frame));
        SetAlpha(start1Image, FirstEchoAlpha.At(frame));
        SetAlpha(start2Image, SecondEchoAlpha.At(frame));
        SetAlpha(flashImage, FlashAlpha.At(frame));
        SetScale(start1Image.Rect, FirstEchoScale.At(frame));
        SetScale(start2Image.Rect, SecondEchoScale.At(frame));
        frame += FrameRate * deltaTime;
        sounds?.UpdatePerFrame(deltaTime);
    }

    public void Dispose() => IsDisposed = true;

    public static void SetAlpha(Image image, float alpha) => image.Color = image.Color.WithAlpha(alpha);

    public static void SetX(UiRect transform, float x) => transform.AnchoredPosition = transform.AnchoredPosition with { X = x };

    public static void SetScale(UiRect transform, float value) => transform.LocalScale = new Vector3(value, value, transform.LocalScale.Z);
}
