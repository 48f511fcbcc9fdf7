using System;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.ContentBuilder;

/// <summary>
/// "passive 1 fighting Orange RaisePower 4 7 11 second=3 : 闘魂" with its sentence below: a kind of passive effect that gear
/// can carry, its amount at each of three levels, and the effect that opens in the second slot of such gear.
/// </summary>
public static class PassiveWriter
{
    /// <summary>The gear levels at which the three levels of an effect come.</summary>
    static readonly int[] GearLevels = [1, 5, 10];

    static readonly int[] SecondSlotLevels = [10, 15, 20];

    public static void Write(Draft draft, SourceLine source)
    {
        var id = source.Int(1, "the number");
        draft.Name(source.Word(2, "the name for sources"), id, source);
        draft.Add(draft.Document.passiveEffectMasters, new PassiveEffectMasterData
        {
            id = id,
            name = source.NeededText,
            backgroundColor = Parse<PassiveEffect.BackgroundColor>(source.Word(3, "the colour"), source),
        }, source);
        var type = Parse<PassiveEffect.Type>(source.Word(4, "what it does"), source);
        int[] amounts = [.. source.Words.Skip(5).Select(source.ToInt)];
        if (amounts.Length != GearLevels.Length || source.Below.Count != 1)
            throw source.Fault($"{GearLevels.Length} amounts and a sentence are needed");
        for (var i = 0; i < amounts.Length; i++)
        {
            var level = id * 10 + i + 1;
            draft.Add(draft.Document.passiveEffectLevelMasters, new PassiveEffectLevelMasterData
            {
                id = level,
                passiveEffectMasterId = id,
                level = i + 1,
                description = source.Below[0].Content.Replace("{n}", amounts[i].ToString()),
                recommendEvalValue = 200 * (i + 1),
            }, source);
            draft.Add(draft.Document.battleItemPassiveEffectUnlocks, new BattleItemPassiveEffectUnlockData
            {
                id = level,
                passiveEffectMasterId = id,
                battleItemLevel = GearLevels[i],
                passiveEffectLevelMasterId = level,
            }, source);
            draft.Add(draft.World.passives, new PassiveRules { passiveEffectLevelMasterId = level, type = type, amount = amounts[i] }, source);
        }
        var second = source.IntOption("second") ?? throw source.Fault("\"second=\" is missing");
        source.CheckOptions();
        WriteSet(draft, source, id, second);
    }

    static void WriteSet(Draft draft, SourceLine source, int first, int second)
    {
        var row = first * 10;
        foreach (var gearLevel in GearLevels.Union(SecondSlotLevels))
        {
            draft.Add(draft.Document.battleItemPassiveEffectSets, new BattleItemPassiveEffectSetData
            {
                id = ++row,
                setId = first,
                battleItemLevel = gearLevel,
                passiveEffectLevelMasterId1 = LevelOf(first, Array.IndexOf(GearLevels, gearLevel)),
                passiveEffectLevelMasterId2 = LevelOf(second, Array.IndexOf(SecondSlotLevels, gearLevel)),
            }, source);
        }

        static int? LevelOf(int passive, int step) => step < 0 ? null : passive * 10 + step + 1;
    }

    static T Parse<T>(string word, SourceLine line) where T : struct, Enum =>
        Enum.TryParse(word, out T value) ? value : throw line.Fault($"there is no {typeof(T).Name} \"{word}\"");
}
