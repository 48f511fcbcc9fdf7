namespace Halvo;

/// <summary>Without its menu the screen shows one kind only.</summary>
public sealed class DebugCheckAssetSceneParam(DebugType debugType, bool shouldShowMenu)
{
    public bool shouldShowMenu { get; set; } = shouldShowMenu;

    public DebugType debugType { get; set; } = debugType;
}
