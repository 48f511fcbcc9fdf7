/*
 * Turns the current selection into what the player reads before paying: price, coins, gained
 * values, levels and passive effects. ShowForecast computes one GearForecast from _baseItem and
 * the selection and hands its parts to the helpers, which only write to views. Setup runs it once,
 * and SelectItem after each toggle, so the numbers keep step with the selection.
 */
using System.Globalization;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Answers every tap with what would come of it.</summary>
public sealed partial class EquipItemEnhanceController
{
    void ShowForecast()
    {
        var forecast = GearForecast.CalcExp(_baseItem, selection.Items);
        var (gear, level) = (_baseItem.battleItemData!, forecast.afterLevel);
        _enhanceList.UpdateContent();
        _enhanceButton.SetInteractable(selection.Items.Count > 0);
        ShowCoins(forecast.price);
        // Without a growth type the present value is passed on both sides, so no gain is shown.
        Show(itemPower, _baseItem.power, gear.powerGrowthTypeId > 0 ? gear.GetPowerByLevel(level) : _baseItem.power);
        Show(itemTechnique, _baseItem.technique, gear.techniqueGrowthTypeId > 0 ? gear.GetTechniqueByLevel(level) : _baseItem.technique);
        Show(itemDefence, _baseItem.defense, gear.defenseGrowthTypeId > 0 ? gear.GetDefenseByLevel(level) : _baseItem.defense);
        foreach (var view in _levels) view.Setup(_baseItem, forecast);
        ShowUnlockText(level);
    }

    /// <summary>
    /// With 120 now and 135 then the row gets "+15"; an equal or lower value gives an empty text
    /// instead of "+0" or a minus.
    /// </summary>
    static void Show(CharaAbilityViewItem? row, int now, int then) => row?.SetText($"{now}", then > now ? $"+{then - now}" : "");

    void ShowCoins(long price)
    {
        var coins = MyUserData.Instance!.user.coin;
        foreach (var text in _useCoins) text.Value = price.ToString("#,0", CultureInfo.InvariantCulture);
        foreach (var text in _currentCoins)
        {
            text.Value = coins.ToString("#,0", CultureInfo.InvariantCulture);
            text.Color = coins < price ? Const.HalvoAlert : Const.HalvoWhite;
        }
    }

    void ShowUnlockText(int level)
    {
        var effects = GearForecast.FindEffects(_baseItem, level);
        for (var i = 0; i < effects.Length; i++)
        {
            var now = _baseItem.GetPassiveEffectLevelMasterId(i + 1);
            // Comparing null with 0 is false, so a place that does not change on the way is not
            // marked as newly opened.
            _passiveEffectOpen[i].Active = now == 0 && effects[i] > 0;
            var rises = now > 0 && effects[i] is { } then && then != now;
            _passiveEffectLvUpDiff[i].Object.Active = rises;
            // The ids are not levels, so both are looked up first: an id of level 2 giving way to
            // one of level 4 shows "+2". An id without data counts as level 0.
            if (rises) _passiveEffectLvUpDiff[i].Value = $"+{(PassiveEffectLevelMasterData.Get(effects[i])?.level ?? 0) - (PassiveEffectLevelMasterData.Get(now)?.level ?? 0)}";
        }
    }
}
