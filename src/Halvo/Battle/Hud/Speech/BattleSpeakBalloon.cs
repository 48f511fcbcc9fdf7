using System;
using System.Numerics;
using Ardun;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A portrait slides in from the side, his words pop up, and both fade.</summary>
public sealed class BattleSpeakBalloon : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const float ShowStartFrame = 15, EndFrame = 50, FrameRate = 30;
    const float Margin = 82, MinWidth = 180, MaxWidth = 440;

    static readonly AfterEffectsCurveFloat
        Opacity = new([45, 50], [1, 0]),
        TextScale = new([20, 23], [0, 1]),
        CharaX = new([15, 18, 20], [-180, -12, 0]);

    [Layout] CharacterImageBase speakerImage = null!;
    [Layout] Text text = null!;
    [Layout] CanvasGroup group = null!;
    [Layout] UiRect chara = null!;
    [Layout] UiRect balloon = null!;

    Operation? operation;
    bool withMouthAnimation;
    Npc.FacialExpressionType faceType;
    float frame, usualY;
    Vector3 usualScale;

    public SceneObject sceneObject => Object;

    public bool IsDisposed { get; private set; }

    /// <summary>Whether there is something to see of it.</summary>
    public bool isShown => group.Alpha > 0 && frame >= ShowStartFrame;

    /// <summary>What it covers of the screen.</summary>
    public Area area
    {
        get
        {
            var (own, matrix, eye) = (Rect.Area, Rect.ToWorldMatrix, BaseScene.instance!.camera2d);
            var one = eye.WorldToScreen(Vector3.Transform(new Vector3(own.X, own.Y, 0), matrix));
            var other = eye.WorldToScreen(Vector3.Transform(new Vector3(own.X + balloon.AnchoredPosition.X + balloon.Size.X, own.Top, 0), matrix));
            // Those of the rivals are mirrored.
            return Area.Between(new Vector2(MathF.Min(one.X, other.X), one.Y), new Vector2(MathF.Max(one.X, other.X), other.Y));
        }
    }

    public void Setup() => (group.Alpha, usualY, usualScale) = (0, Rect.AnchoredPosition.Y, Rect.LocalScale);

    /// <summary>Still unseen: its size is known from now on.</summary>
    public void SetWords(string words)
    {
        (group.Alpha, frame, operation) = (0, EndFrame, null);
        text.Value = words;
        balloon.SetSizeDeltaX(Math.Clamp(text.PreferredWidth + Margin, MinWidth, MaxWidth));
    }

    /// <param name="down">From its usual place.</param>
    public void Place(float down, float size)
    {
        Rect.AnchoredPosition = Rect.AnchoredPosition with { Y = usualY - down };
        Rect.LocalScale = usualScale * size;
    }

    public void Show(BattleCoreCharacter speaker, bool withMouthAnimation, Npc.FacialExpressionType faceType)
    {
        operation = speakerImage.Setup(speaker.npc!);
        (this.withMouthAnimation, this.faceType) = (withMouthAnimation, faceType);
        Object.MoveToFront();
    }

    public void UpdatePerFrame(float deltaTime)
    {
        if (operation is { IsCompleted: true, Success: true })
        {
            speakerImage.mouthTweenType = withMouthAnimation ? CharacterImageBase.MouthTweenType.Tweening : CharacterImageBase.MouthTweenType.Stoped;
            speakerImage.SetFaceType(faceType);
            frame = ShowStartFrame;
            operation = null;
            Pose();
            return;
        }
        // Without a face nothing is said, and nothing stays.
        if (operation is { IsCompleted: true }) (operation, frame) = (null, EndFrame);
        frame += deltaTime * FrameRate;
        Pose();
    }

    public void Dispose() => IsDisposed = true;

    void Pose()
    {
        group.Alpha = Opacity.Get(frame);
        var scale = TextScale.Get(frame);
        balloon.LocalScale = new Vector3(scale, scale, 1);
        chara.AnchoredPosition = new Vector2(CharaX.Get(frame), 0);
    }
}
