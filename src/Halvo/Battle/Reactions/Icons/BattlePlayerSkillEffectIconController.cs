using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The row of small signs that tells what works on a fighter, one for each picture.</summary>
public sealed partial class BattlePlayerSkillEffectIconController : Component, IUiComponent, IDisposable
{
    /// <param name="isAlly">Some signs are kept from the other side.</param>
    public void UpdateIcons(IEnumerable<BattleCharacterSkillEffectData> skillEffectList, bool isAlly)
    {
    }

    /// <summary>Takes away the signs of what has run out.</summary>
    public void RemoveInvalidIcons(IEnumerable<BattleCharacterSkillEffectData> skillEffects)
    {
    }

    public void Dispose()
    {
    }
}
