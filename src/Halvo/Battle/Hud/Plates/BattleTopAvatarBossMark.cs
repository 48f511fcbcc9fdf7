using Engine;

namespace Halvo;

public sealed class BattleTopAvatarBossMark : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const float FrameRate = 30, Duration = 20;

    static readonly AfterEffectsCurveFloat PositionY = new([0, 3, 5, 7, 20], [0, 1, -3, 0, 0]);

    UiRect? rect;
    float frame;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => rect == null;

    public void Setup() => rect = Rect;

    public void UpdatePerFrame(float deltaTime)
    {
        frame = (frame + deltaTime * FrameRate) % Duration;
        rect!.Y = PositionY.Get(frame);
    }

    public void Dispose() => rect = null;
}
