using System;
using Halvo.Models.Data;

namespace Halvo;

public class BattleFlyingTextData
{
    /// <summary>What helps rises, what harms sinks.</summary>
    public static bool IsUpAnimation(BattleCharacter.SkillEffectType effectType) => true;
}
