using System.Numerics;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>The faces of those who strike together, at the corner of their side. Whoever hits flashes.</summary>
public sealed class BattleAdditionalAttackBalloon : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const float FrameRate = 30;

    static readonly AfterEffectsCurveFloat ShowX = new([0, 3, 5], [-182, -14, 0]), HideOpacity = new([0, 5], [1, 0]);

    [Layout] CanvasGroup group = null!;

    /// <summary>The performer, then those who support him.</summary>
    [Layout] BattleAdditionalAttackFace[] faces = [];

    float frame = float.MaxValue;
    bool showing;
    bool forFriend;

    public SceneObject sceneObject => Object;

    public bool IsDisposed { get; private set; }

    public void Setup()
    {
        group.Alpha = 0;
        frame = float.MaxValue;
        foreach (var face in faces) face.Setup();
    }

    public void Begin(BattleCoreCharacter performer, BattleCoreCharacter? supporter0, BattleCoreCharacter? supporter1, bool forFriend)
    {
        if (IsDisposed) return;
        this.forFriend = forFriend;
        faces[0].Show(performer, forFriend);
        faces[1].Show(supporter0, forFriend);
        faces[2].Show(supporter1, forFriend);
        Rect.AnchorMin = Rect.AnchorMax = new Vector2(forFriend ? 0 : 1, 1);
        Rect.LocalScale = new Vector3(forFriend ? 1 : -1, 1, 1);
        (showing, frame, group.Alpha) = (true, 0, 1);
        UpdatePerFrame(0);
    }

    public void OnImpact(BattleCoreCharacter character)
    {
        if (!showing) return;
        foreach (var face in faces) face.OnImpact(character);
    }

    public void End()
    {
        if (!showing || IsDisposed) return;
        (showing, frame) = (false, 0);
        Rect.AnchoredPosition = Vector2.Zero;
        UpdatePerFrame(0);
    }

    public void UpdatePerFrame(float deltaTime)
    {
        if (showing) Rect.X = forFriend ? ShowX.Get(frame) : -ShowX.Get(frame);
        else group.Alpha = HideOpacity.Get(frame);
        frame += deltaTime * FrameRate;
        foreach (var face in faces) face.UpdatePerFrame(deltaTime);
    }

    public void Dispose() => (IsDisposed, showing) = (true, false);
}
