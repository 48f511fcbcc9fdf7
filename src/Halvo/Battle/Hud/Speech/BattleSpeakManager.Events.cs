using System.Collections.Generic;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;
using Trigger = Halvo.Models.Data.BattleCharacter.ReactionTriggerType;

namespace Halvo;

public sealed partial class BattleSpeakManager
{
    const double EmoticonVoiceInterval = 5;

    /// <summary>One line for each row of hits, which is over after seven quiet seconds; it follows the shout of the skill.</summary>
    const float ComboVoiceInterval = 8, ComboDelay = 1.5f;

    readonly Dictionary<long, double> emoticonFireTimes = [];
    double lastCombo = double.NegativeInfinity;

    /// <summary>Each event knows only some of these people.</summary>
    public void OnEvent(Type type, BattleCoreCharacter? performer, BattleCoreCharacter? target, SkillData? skill, EmoticonType emoticonType)
    {
        if (IsDisposed || BattleTutorialManager.IsSpeakLocked) return;
        switch (type)
        {
            case Type.SkillStart: OnSkillBegin(performer, target, skill); break;
            case Type.SkillEnd: OnSkillEnd(performer, target, skill); break;
            case Type.KnockOut: OnKnockOut(performer, target); break;
            case Type.Navigation: OnNavigation(performer, target); break;
            case Type.Dying: OnDying(performer); break;
            case Type.FriendBurst: OnBurst(logic.friendTeam); break;
            case Type.EnemyBurst: OnBurst(logic.enemyTeam); break;
            case Type.BattleStart when !BattleTutorialManager.IsTutorial(logic.questId): EnqueueBalloon(logic.myCharacter, Trigger.BattleStart); break;
            case Type.Arrival when performer != null && logic.IsAlly(performer): EnqueueBalloon(performer, Trigger.ReturnBattle); break;
            case Type.Win: EnqueueVoice(logic.myCharacter, Trigger.BattleWin); break;
            case Type.Lose: EnqueueVoice(logic.myCharacter, Trigger.BattleLose); break;
            case Type.Emoticon: OnEmoticon(performer, emoticonType); break;
            case Type.EnemyCall: EnqueueVoice(performer, Trigger.CallingReinforce); break;
            case Type.EnemyArrival: EnqueueVoice(performer, Trigger.CalledByReinforce); break;
            case Type.Buchikire: EnqueueVoice(performer, Trigger.EnemyAITriggered); break;
            case Type.BossEnter: EnqueueVoice(performer, Trigger.EnemyBossEnter); break;
            case Type.NewWave: EnqueueVoice(logic.myCharacter, Trigger.MoveNextWave); break;
            case Type.GotDamage: EnqueueVoice(performer, Trigger.GotDamaged); break;
            case Type.EachAdditionalAttack: EnqueueVoice(performer, Trigger.AdditionalAttack); break;
            case Type.AdditionalAttackStart: EnqueueVoice(performer, Trigger.StartAdditionalAttack); break;
            case Type.Combo: OnCombo(performer); break;
        }
    }

    /// <summary>Pins point at somebody, or at a place.</summary>
    void OnNavigation(BattleCoreCharacter? performer, BattleCoreCharacter? target)
    {
        if (performer == null || logic.battleType is not (Battle.Type.Gvg or Battle.Type.Pve)) return;
        Trigger trigger;
        if (logic.battleType == Battle.Type.Pve) trigger = Trigger.UsePinToBlank;
        else if (logic.IsSelf(performer)) trigger = Trigger.UseFlagToBlank;
        else if (logic.IsAlly(performer)) trigger = Trigger.AllyUseFlagToBlank;
        else return;
        // To an enemy, to an ally, to nobody: in this order.
        if (target != null) trigger -= logic.IsAlly(target) ? 1 : 2;
        EnqueueBalloon(performer, trigger);
    }

    void OnDying(BattleCoreCharacter? performer)
    {
        if (performer == null || !logic.IsAlly(performer)) return;
        if (logic.IsSelf(performer))
        {
            EnqueueVoice(performer, Trigger.PlayerIsDyingPlayer);
            EnqueueBalloon(MathUtil.SelectRandom(logic.GetActiveFriendsExceptMe()), Trigger.PlayerIsDyingAlly);
        }
        else EnqueueBalloon(performer, Trigger.AllyIsDyingAnotherAlly);
    }

    /// <summary>The player's fighter is glad that his side's hits follow each other.</summary>
    void OnCombo(BattleCoreCharacter? performer)
    {
        if (performer == null || !logic.IsAlly(performer) || Time.Now - lastCombo < ComboVoiceInterval) return;
        lastCombo = Time.Now;
        EnqueueVoice(logic.myCharacter, logic.IsSelf(performer) ? Trigger.PlayerConnectCombo : Trigger.AllyConnectsCombo, ComboDelay);
    }

    /// <summary>All of them at once.</summary>
    void OnBurst(BattleTeam? team)
    {
        if (team == null) return;
        foreach (var character in team.GetActiveCharacters())
            if (Find(character, Trigger.ChainBurst) is { } line) PlayVoice(line, character.id);
    }

    /// <summary>Others are heard every five seconds at most.</summary>
    void OnEmoticon(BattleCoreCharacter? performer, EmoticonType emoticonType)
    {
        var trigger = emoticonType.reactionTriggerType;
        if (performer == null || trigger == 0) return;
        var now = Time.Real;
        if (!logic.IsSelf(performer) && emoticonFireTimes.TryGetValue(performer.id, out var last) && now - last < EmoticonVoiceInterval) return;
        EnqueueVoice(performer, trigger);
        emoticonFireTimes[performer.id] = now;
    }
}
