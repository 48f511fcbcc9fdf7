using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Says that somebody stands in the way of the skill that is being aimed.</summary>
public sealed class BattleRangeBlockBalloon : Component, IUiComponent, IPerFrameUpdatableComponent
{
    [Layout] Graphic? graphic = null;

    float frame;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => graphic == null;

    public void Setup() => Hide();

    public void Show() => SetVisible(true);

    public void Hide() => SetVisible(false);

    public void UpdatePerFrame(float deltaTime)
    {
        if (graphic is not { Enabled: true }) return;
        frame += deltaTime * Bobbing.FrameRate;
        graphic.Rect.AnchoredPosition = new Vector2(0, Bobbing.At(frame));
    }

    public void Dispose() => graphic = null;

    void SetVisible(bool visible)
    {
        if (graphic != null) graphic.Enabled = visible;
    }
}
