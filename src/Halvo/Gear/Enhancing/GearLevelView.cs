/*
 * Shows the present level, the level to be reached and the experience gauge for one forecast.
 * Setup may run after each change of the selection; shownLevel remembers the last forecast, so the
 * label swells only when its level changes.
 */
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>From which level to which: beside the anvil, and again in the narrow corner while materials are chosen.</summary>
public sealed class GearLevelView : BaseScript, IUiComponent
{
    [Layout] Text _level = null!;
    [Layout] SceneObject _afterLevelRoot = null!;
    [Layout] Text _afterLevel = null!;
    [Layout] EquipItemEnhanceExpGauge _gauge = null!;

    int shownLevel;

    public void Setup(UserBattleItemData gear, GearForecast forecast)
    {
        var max = gear.battleItemData!.GetMaxLevel();
        _level.Value = LabelOf(gear.level, max);
        var rises = forecast.afterLevel > gear.level;
        _afterLevelRoot.Active = rises;
        _afterLevel.Value = LabelOf(forecast.afterLevel, max);
        if (rises && shownLevel != forecast.afterLevel)
        {
            _afterLevel.Rect.LocalScale = new(1.2f, 1.2f, 1);
            _afterLevel.Rect.ScaleTo(1, 0.12);
        }
        // Stored even if nothing rises: going from 12 back to the present 10 and again to 12 makes
        // the label swell anew.
        shownLevel = forecast.afterLevel;
        _gauge.Setup(gear, forecast.exp, forecast.afterLevel);
    }

    /// <summary>
    /// The highest level is named by a word instead of its number.
    /// </summary>
    static string LabelOf(int level, int max) => level >= max ? "最大" : $"Lv.{level}";
}
