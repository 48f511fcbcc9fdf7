/*
 * Names a soul by its category for display. The last two categories have names of their own
 * instead of the pattern used for the growth types, and an unknown one is called 不明なソウル.
 */
using Halvo.Models.Data;

namespace Halvo;

public static class SoulExtension
{
    public static string GetLabel(this Soul.Category category) => category switch
    {
        Soul.Category.Hp => "HPのソウル",
        Soul.Category.Power => "力のソウル",
        Soul.Category.Technique => "技術のソウル",
        Soul.Category.Defence => "防御のソウル",
        Soul.Category.Equip => "装備のソウル",
        Soul.Category.Skill => "スキルのソウル",
        Soul.Category.Common => "コモンソウル",
        Soul.Category.LimitBreak => "覚醒ソウル",
        _ => "不明なソウル",
    };
}
