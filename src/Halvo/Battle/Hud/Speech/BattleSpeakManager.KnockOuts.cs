using System.Collections.Generic;
using Halvo.BattleCore;
using Trigger = Halvo.Models.Data.BattleCharacter.ReactionTriggerType;

namespace Halvo;

/// <summary>Somebody falls: first speaks who did it, then who fell, then a friend of the player. Who does it twice in a row says nothing more.</summary>
public sealed partial class BattleSpeakManager
{
    BattleCoreCharacter? lastKnockOutPerformer;

    void OnKnockOut(BattleCoreCharacter? performer, BattleCoreCharacter? target)
    {
        if (performer == null || target == null) return;
        var isRepeat = lastKnockOutPerformer?.id == performer.id;
        lastKnockOutPerformer = performer;
        if (logic.IsAlly(performer) == logic.IsAlly(target)) return;

        if (logic.IsSelf(performer))
        {
            var delay = Boast(performer, Trigger.EnemyHasKilledByPlayerPlayer, isRepeat);
            EnqueueVoice(target, Trigger.EnemyHasKilledByPlayerEnemySelf, delay);
            Comment(logic.GetActiveFriendsExceptMe(), Trigger.EnemyHasKilledByPlayerAlly, delay + 1);
        }
        else if (logic.IsAlly(performer))
        {
            var isSilent = isRepeat || BattleTutorialManager.IsKnockOutReactionLocked;
            if (!isSilent) EnqueueBalloon(performer, Trigger.EnemyHasKilledByAllyAllySelf);
            EnqueueVoice(target, Trigger.EnemyHasKilledByAllyEnemySelf, isSilent ? 0 : 1);
        }
        else if (logic.IsSelf(target))
        {
            var delay = Boast(performer, Trigger.PlayerHasKilledByEnemyEnemySelf, isRepeat);
            EnqueueVoice(target, Trigger.PlayerHasKilledByEnemyPlayer, delay);
            Comment(logic.GetActiveFriendsExceptMe(), Trigger.PlayerHasKilledByEnemyAlly, delay + 1);
        }
        else
        {
            var delay = Boast(performer, Trigger.AllyHaveKilledByEnemyEnemySelf, isRepeat);
            EnqueueVoice(target, Trigger.AllyHaveKilledByEnemyAllySelf, delay);
            Comment(logic.GetActiveFriendsExceptMeAnd(target), Trigger.PlayerHasKilledByEnemyAlly, delay + 1);
        }
    }

    /// <summary>Gives the seconds until the next one may speak.</summary>
    float Boast(BattleCoreCharacter performer, Trigger trigger, bool isRepeat)
    {
        if (isRepeat) return 0;
        EnqueueVoice(performer, trigger);
        return 1;
    }

    void Comment(IEnumerable<BattleCoreCharacter> friends, Trigger trigger, float delay)
    {
        if (!BattleTutorialManager.IsKnockOutReactionLocked) EnqueueBalloon(MathUtil.SelectRandom(friends), trigger, delay);
    }
}
