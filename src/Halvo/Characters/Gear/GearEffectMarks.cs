using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Beside a piece of gear: a small plate for each of its slots, with the sign of the effect that works there.</summary>
public sealed class GearEffectMarks : Component, IUiComponent
{
    [Layout] Image[] plates = [];
    [Layout] Image[] signs = [];

    /// <summary>Grey for an open slot, then the colours of effects.</summary>
    [Layout] Sprite[] plateSprites = [];

    /// <summary>By the number of the effect, from 1; the last one stands for all later ones.</summary>
    [Layout] Sprite[] signSprites = [];

    /// <param name="gear">Null shows nothing.</param>
    public void Show(UserBattleItemData? gear)
    {
        for (var i = 0; i < plates.Length; i++)
        {
            var level = gear?.GetPassiveEffectLevelMasterId(i + 1);
            plates[i].Object.Active = level != null;
            if (level == null) continue;
            var effect = level > 0 && PassiveEffectLevelMasterData.Get(level.Value) is { } row ? PassiveEffectMasterData.Get(row.passiveEffectMasterId) : null;
            plates[i].ReplaceSprite(plateSprites[(int)(effect?.backgroundColor ?? 0)]);
            signs[i].Object.Active = effect != null;
            if (effect != null) signs[i].ReplaceSprite(signSprites[System.Math.Min(effect.id, signSprites.Length) - 1]);
        }
    }
}
