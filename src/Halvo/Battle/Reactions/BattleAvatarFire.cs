using Engine;

namespace Halvo;

/// <summary>The flame around an enraged boss, or around everybody after a burst.</summary>
public sealed partial class BattleAvatarFire : Component, IPerFrameUpdatableComponent
{
    public enum Type { Buchikire = 0, Burst = 1 }

    public Type type { get; private set; }

    /// <summary>Burns on while the game stands still.</summary>
    public bool inRealtime { get; set; }

    public SceneObject sceneObject => Object;

    public bool IsDisposed => false;

    public void Setup()
    {
    }

    public void Play(Type type) => this.type = type;

    public void Stop()
    {
    }

    public void SetSortingOrder(int value)
    {
    }

    public void UpdatePerFrame(float deltaTime)
    {
    }

    public void Dispose()
    {
    }
}
