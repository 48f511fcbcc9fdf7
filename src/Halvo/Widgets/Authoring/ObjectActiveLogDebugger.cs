using Engine;

namespace Halvo;

/// <summary>Logs when its object is switched on and off.</summary>
public sealed class ObjectActiveLogDebugger : Component
{
    public string GetHierarchy() => Object.Path;

    protected override void OnEnable() => Debug.Log("OnEnable: " + GetHierarchy());

    protected override void OnDisable() => Debug.Log("OnDisbale: " + GetHierarchy());
}
