using Engine;

namespace Halvo;

/// <summary>A mark on one cell of the board.</summary>
public abstract class BattleTile : Component, IPerFrameUpdatableComponent
{
    public int x { get; set; }

    public int y { get; set; }

    public bool shown { get; set; }

    public SceneObject sceneObject => Object;

    public abstract bool IsDisposed { get; }

    public void SetPosition(int x, int y)
    {
        (this.x, this.y) = (x, y);
        Placement.LocalPosition = BattleUtil.ToWorldPosition(x, y);
    }

    public abstract void Setup();

    public abstract void SetSortingOrder(int value);

    public abstract void UpdatePerFrame(float deltaTime);

    public abstract void Dispose();
}
