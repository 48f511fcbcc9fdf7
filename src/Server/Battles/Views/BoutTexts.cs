using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What the ticker says about effects.</summary>
static class BoutTexts
{
    public static string Begins(Master master, Combatant who, BattleCharacter.SkillEffectType type) => $"{who.Name}：{master.EffectNames.GetValueOrDefault(type)}";

    public static string Ends(Master master, Combatant who, BattleCharacter.SkillEffectType type) => $"{who.Name}：{master.EffectNames.GetValueOrDefault(type)}終了";
}
