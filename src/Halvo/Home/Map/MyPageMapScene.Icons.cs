using System.Collections.Generic;

namespace Halvo;

/// <summary>Which marks stand on the ground, and which of them take taps.</summary>
public sealed partial class MyPageMapScene
{
    public void SetActiveIconBalloons(bool isActive)
    {
        foreach (var icon in settings) icon.SetBalloonActive(isActive);
    }

    public void HideMapIcons()
    {
        foreach (var icon in settings) icon.Hide();
    }

    void SetGlobalMapIconActive(int factionId, bool onlyMyFactionAndShopAndGacha)
    {
        // While the player is led somewhere only that place blinks.
        var goal = PlaceToGo;
        foreach (var icon in settings)
        {
            var isShown = IsDistrict(icon.area) ? icon.area == GetAreaFromFactionId(factionId)
                : onlyMyFactionAndShopAndGacha ? icon.area is Area.G_Gacha or Area.G_Shop
                : icon.IsGlobal();
            var blinks = !onlyMyFactionAndShopAndGacha && icon.IsGlobal() && GetUnlocked(icon.area) && (goal == Area.None || goal == icon.area);
            icon.SetActive(isShown, blinks, GetNotice(icon.area), onlyMyFactionAndShopAndGacha, immdiate: false);
        }
    }

    void SetGlobalButtonActive()
    {
        foreach (var button in iconButtons)
            button.Object.Active = IsDistrict(button.setting.area) ? button.setting.area == GetAreaFromFactionId(myFactionId) : button.setting.IsGlobal();
    }

    void SetLocalIconActive(List<Area>? localAreas, bool immediate)
    {
        foreach (var button in iconButtons) button.Object.Active = localAreas?.Contains(button.setting.area) == true;
        if (localAreas == null) return;
        foreach (var icon in settings) icon.SetActive(localAreas.Contains(icon.area), true, GetNotice(icon.area), false, immediate);
    }
}
