using Engine;

namespace Halvo;

/// <summary>The same for components: their owner can see whether they are alive and active.</summary>
public interface IPerFrameUpdatableComponent : IPerFrameUpdatable
{
    SceneObject sceneObject { get; }
}
