using Engine;

namespace Halvo;

/// <summary>A larger area for the finger around the small plate of a gear effect.</summary>
public sealed class EquipItemOpenPassive : Component, IUiComponent
{
    [Layout] PassiveEffectThumbnail passiveThumbnail = null!;
    [Layout] ButtonBase buttonBase = null!;

    protected override void OnUpdate()
    {
        var isInteractable = passiveThumbnail.buttonBase.isInteractable;
        if (buttonBase.isInteractable != isInteractable) buttonBase.SetInteractable(isInteractable);
    }

    [Layout] void OnClickOpenPassive() => passiveThumbnail.OnClickThumbnail();
}
