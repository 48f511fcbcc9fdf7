/*
 * Names kinds of skill, and the values they work with, for display. In both methods an unlisted
 * value gives an empty text.
 */
using Halvo.Models.Data;

namespace Halvo;

public static class SkillExtension
{
    public static string GetLabel(this Skill.Type type) => type switch
    {
        Skill.Type.UnitAttack => "単体攻撃",
        Skill.Type.MultipleAttack => "範囲攻撃",
        Skill.Type.SpecialAttack => "特殊攻撃",
        Skill.Type.Heal => "回復",
        Skill.Type.Support => "補助",
        _ => "",
    };

    /// <summary>
    /// One character each, except for None, which has a label of its own and isn't left empty.
    /// </summary>
    public static string GetLabel(this Skill.ValueType type) => type switch
    {
        Skill.ValueType.None => "その他",
        Skill.ValueType.Power => "力",
        Skill.ValueType.Technique => "技",
        Skill.ValueType.Heal => "回",
        _ => "",
    };
}
