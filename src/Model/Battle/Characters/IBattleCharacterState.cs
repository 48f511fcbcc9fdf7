using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

/// <summary>A fighter as the skill rules see it. Two states with the same id are the same fighter.</summary>
public interface IBattleCharacterState
{
    int ap { get; }
    IntVector2 position { get; }
    long id { get; }
    Battle.OrderSequence orderSequence { get; }
    List<BattleCharacterSkillEffectData> skillEffects { get; }
    BattleCharacter.Status status { get; }

    /// <summary>Whether an effect of one of the types lies on it, expired or not.</summary>
    bool AnySkillEffects(params ReadOnlySpan<BattleCharacter.SkillEffectType> passedSkillEffects)
    {
        foreach (var effect in skillEffects)
            if (passedSkillEffects.Contains(effect.type))
                return true;
        return false;
    }
}
