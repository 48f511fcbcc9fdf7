using System.Collections.Generic;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Moves, skills, bursts and falls.</summary>
public sealed partial class BattleGameMaster
{
    public BattleActionScheduler.Schedule? OnMove(BattleCoreActionMove action) => null;

    /// <summary>Shows the own move before the server has agreed to it.</summary>
    public void PreMove(int x, int y, bool isCancelling) { }

    public BattleActionScheduler.Schedule? OnSkill(BattleCoreActionSkill action) => null;

    public void PutSkillInSight(SkillActionData skillAction) { }

    public void OnBurst(BattleCoreActionBurst actionBurst) { }

    public void OnDidBurstInvoke(IReadOnlyList<BattleCoreAction.ApDelta>? deltaApList, bool isAlly, bool isResumed) { }

    public void OnBurstRequest(BattleCoreCharacter character) { }

    public void OnWillKnockOut(BattleCoreCharacter knockedOut) { }

    public void OnDidKnockOut(BattleCoreCharacter? attacker, BattleGamePlayer victim) { }

    public void OnSpeakEvent(BattleSpeakManager.Type type, BattleCoreCharacter? performer, BattleCoreCharacter? target, SkillData? skill, EmoticonType? emoticonType) { }

    public void OnEndOrderRequest(BattleCoreCharacter sender) { }

    public void OnRequestProceedOrderFailed() { }

    public void UpdateSkillEffectStatus(IEnumerable<string>? releasedSkillEffectMessages) { }

    public void AddSkillMessage(IEnumerable<string>? messages) { }

    public void AddSkillMessage(string? message) { }

    public void ReceiveEmoticon(BattleCoreCharacter sender, EmoticonType type) { }

    public void PlayEmoticon(BattleGamePlayer player, EmoticonType type) { }

    public void PlayEmoticon(BattleGamePlayer player, EmoticonType type, float delay) { }
}
