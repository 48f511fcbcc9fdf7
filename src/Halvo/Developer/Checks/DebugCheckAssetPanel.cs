using Engine;

namespace Halvo;

/// <summary>Everything of one kind. It is listed when the panel is first shown, and stays.</summary>
public abstract class DebugCheckAssetPanel : BaseScript
{
    [Layout] SceneObject root = null!;

    bool _isInitialized;

    public abstract DebugType type { get; }

    public void SetActive(bool isActive)
    {
        root.Active = isActive;
        if (!isActive || _isInitialized) return;
        _isInitialized = true;
        Initialize();
    }

    protected abstract void Initialize();
}
