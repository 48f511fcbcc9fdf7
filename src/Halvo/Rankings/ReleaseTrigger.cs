using Engine;

namespace Halvo;

/// <summary>Tells when the finger lets go of a list, also after a pull.</summary>
public sealed class ReleaseTrigger : Component, IPointerUp, IEndDrag
{
    [Layout] public EventHook onRelease { get; private set; } = new();

    public void OnPointerUp(Pointer pointer) => onRelease.Raise();

    public void OnEndDrag(Pointer pointer) => onRelease.Raise();
}
