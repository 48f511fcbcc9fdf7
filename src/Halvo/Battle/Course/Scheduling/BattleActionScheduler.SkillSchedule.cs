using System;
using System.Collections.Generic;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

public sealed partial class BattleActionScheduler
{
    sealed partial class SkillSchedule : Schedule
    {
        /// <summary>An announced attack holds its breath.</summary>
        const float PendingSeconds = 1;

        readonly BattleCoreActionSkill _skill;
        readonly double _createdAt = Time.Now;
        bool _unitEnded;

        public SkillSchedule(BattleGameMaster gameMaster, BattleCoreActionSkill skill, Action? onEnd) : base(gameMaster, onEnd)
        {
            _skill = skill;
            if (skill.character?.attackWarningSkill is not { } announced || announced.id != skill.data.skillId) return;
            skill.data.SetIsAttackWarningSkill(announced.id);
            state = State.Pending;
        }

        public override BattleCoreAction coreAction => _skill;

        BattleGamePlayer? performer => gameMaster.playerController.Find(_skill.data.battleCharacterId);

        bool isHidden => _skill.data.skillData is { isHiddenForEnemy: true } && !gameMaster.logic.IsAlly(actor!);

        public override void ShowWaiting()
        {
            if (performer is not { } player) return;
            if (gameMaster.logic.IsAlly(actor!)) player.BeginSkillStateEffect();
            if (!isHidden) player.BeginChargeAuraEffect();
        }

        public override State UpdateState(BattleLogic logic)
        {
            if (state == State.Pending) return Time.Now - _createdAt >= PendingSeconds ? state = State.Idle : state;
            base.UpdateState(logic);
            if (_unitEnded && actor != null) gameMaster.actionButtonWindow.HideInvokingRange(actor);
            return state;
        }

        public override void UpdateCharacterToCellMap(Dictionary<long, int> map) => _skill.data.UpdateCharacterToCellMap(map);

        public override string ToString() =>
            $"{actionNumber} {_skill.data.battleCharacterId} {state} Skill: {_skill.data.skillData?.name} {_skill.data.position} {_skill.data.targetSquare}";

        protected override bool CheckPlayEnd() => _unitEnded && base.CheckPlayEnd();

        protected override void OnPlayEnd()
        {
            if (actor is not { } character) return;
            gameMaster.actionButtonWindow.HideInvokingRange(character);
            PlayFinishEmoticon(performer);
            foreach (var effect in _skill.data.effects)
                gameMaster.OnSpeakEvent(BattleSpeakManager.Type.SkillEnd, character, gameMaster.logic.FindCharacter(effect.toBattleCharacterId), _skill.data.skillData, null);
        }

        protected override void End()
        {
            var isAlly = actor != null && gameMaster.logic.IsAlly(actor);
            if (isAlly && _skill.friendBurstGaugeDelta > 0 && performer is { } player) gameMaster.actionButtonWindow.ChargeBurst(player, _skill.friendBurstGaugeDelta);
            gameMaster.AddSkillMessage(_skill.data.releasedEffectDescriptions);
            if (!isHidden) gameMaster.AddSkillMessage(_skill.data.effectDescriptions);
            foreach (var (character, value) in _skill.apDeltaTable) gameMaster.actionButtonWindow.ModifyAp(character, value, captured: false, isRevengeBonus: true);
            BattleTutorialManager.DidInvokeSkill(_skill.data);
            base.End();
        }
    }
}
