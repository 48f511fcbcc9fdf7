using Ardun;
using Engine;

namespace Halvo;

/// <summary>Something that is earned on the first evening.</summary>
public class TutorialProgressWindowIconBase : Component, IUiComponent
{
    public virtual void Setup(bool isGet) { }

    /// <summary>It is earned now.</summary>
    public virtual Operation Play() => Operation.Completed;

    /// <summary>The player has seen enough.</summary>
    public virtual void Hurry() { }
}
