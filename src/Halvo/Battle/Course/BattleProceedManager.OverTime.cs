using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What works on at the turn of an order: poison first, then healing.</summary>
public abstract partial class BattleProceedManager
{
    protected void UpdateSkillEffectStatus(OrderCleanupInfoData? cleanupInfo) => gameMaster?.UpdateSkillEffectStatus(cleanupInfo?.releasedEffectDescriptions);

    protected IEnumerator CoOverTimeEffectAnimation(OrderCleanupInfoData cleanupInfo)
    {
        yield return CoPlay(BattleOverTimeEffectAction.Type.Damage, cleanupInfo.damageOverTimeEffects?.Select(static effect => (effect.battleCharacterId, effect.damage)));
        yield return CoPlay(BattleOverTimeEffectAction.Type.Heal, cleanupInfo.healOverTimeEffects?.Select(static effect => (effect.battleCharacterId, effect.healHp)));
    }

    /// <summary>All of a kind together.</summary>
    IEnumerator CoPlay(BattleOverTimeEffectAction.Type type, IEnumerable<(long Id, int Amount)>? entries)
    {
        var actions = new List<BattleOverTimeEffectAction>();
        foreach (var (id, amount) in entries ?? [])
        {
            var player = master.playerController.Find(id);
            DebugUtil.Assert(player != null, $"{id} has no actor.");
            if (player == null) continue;
            var action = new BattleOverTimeEffectAction(type, player, amount);
            action.Play();
            actions.Add(action);
        }
        while (!actions.TrueForAll(static action => action.state == BattleActionBase.State.End)) yield return null;
    }
}
