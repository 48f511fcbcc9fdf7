using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Souls that something costs, each kind once. What is short comes first.</summary>
public sealed class GrowthCost
{
    public GrowthCost(IEnumerable<RequiredSoulData> required)
    {
        var held = MyUserData.Instance!.userSouls.ToDictionary(static soul => soul.soulId, static soul => soul.havingAmount);
        Souls = [.. required.GroupBy(static soul => soul.soulId).Select(kind => new Soul(kind.Key, kind.Sum(static soul => soul.requiredAmount), held.GetValueOrDefault(kind.Key)))
            .OrderByDescending(static soul => soul.isShort).ThenBy(static soul => soul.id)];
    }

    public IReadOnlyList<Soul> Souls { get; }

    public bool isEnough => Souls.All(static soul => !soul.isShort);

    /// <summary>The souls for every awakening from one level to another.</summary>
    public static GrowthCost OfLimitBreak(CharacterLargeData character, int level) => new(Enumerable.Range(character.limitBreakLevel + 1, level - character.limitBreakLevel)
        .SelectMany(step => LimitBreakLevelMasterData.Find(character.characterMasterId, step)?.requiredSouls ?? []));

    public readonly record struct Soul(int id, int requiredAmount, int amount)
    {
        public bool isShort => amount < requiredAmount;
    }
}
