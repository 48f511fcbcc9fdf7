using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattleActionScheduler
{
    sealed partial class SkillSchedule
    {
        /// <summary>Without an actor it waits until there is one.</summary>
        public override void Play()
        {
            if (performer is not { } player) return;
            TakeBack(player);
            Validate(player);
            if (isHidden) _unitEnded = true;
            else Show(player);
            base.Play();
        }

        void Show(BattleGamePlayer player)
        {
            var (data, logic, controls) = (_skill.data, gameMaster.logic, gameMaster.actionButtonWindow);
            var (character, skill) = (player.character, data.skillData);
            Announce(character, data);
            gameMaster.OnSpeakEvent(BattleSpeakManager.Type.SkillStart, character, logic.FindCharacterByPosition(data.targetSquare.x, data.targetSquare.y), skill, null);
            if (data.comboCount > skill?.attackCount) gameMaster.OnSpeakEvent(BattleSpeakManager.Type.Combo, character, null, skill, null);
            // What it has just announced stays.
            if (character.attackWarningSkill?.id == data.skillId)
            {
                controls.HideAttackWarning(character);
                character.ResetAttackWarning();
            }
            var unit = BattleSkillUnit.ObtainInstance();
            unit.onSkillActionEnd = _ => _unitEnded = true;
            actions.AddRange(unit.Setup(gameMaster, data));
            if (logic.IsSelf(character))
            {
                controls.OnMySkillStart(skill!);
                controls.OnMySkillApply(skill!);
            }
            else if (skill != null) controls.ModifyAp(character, -skill.consumeAp, captured: false, isRevengeBonus: false);
            if (skill != null) controls.ShowInvokingRange(character, data.targetSquare.x, data.targetSquare.y, skill);
            if (logic.autoPlayEnabled || !logic.IsMyOrder()) gameMaster.PutSkillInSight(data);
            player.EndSkillStateEffect(true);
            if (skill != null) player.PlaySkillReady(skill);
        }

        /// <summary>Some skills only say what will come next turn.</summary>
        void Announce(BattleCoreCharacter character, SkillActionData data)
        {
            if (data.skillData is not { } skill || !skill.ContainsEffect(Skill.EffectType.AttackWarning)) return;
            foreach (var effect in data.effects)
            {
                if (effect.warningSkillId is not { } id || SkillData.Get(id) is not { } announced) continue;
                character.SetAttackWarning(announced, gameMaster.logic.currentTurnNumber);
                gameMaster.actionButtonWindow.ShowAttackWarning(character);
            }
        }

        /// <summary>He has walked ahead, though the server lets him act first: the answer that would have said so got lost.</summary>
        void TakeBack(BattleGamePlayer player)
        {
            if (!player.afterPreMove || player.viewPosition == new IntVector2(_skill.data.position)) return;
            player.MoveImmediately(new IntVector2(_skill.data.position));
            player.afterPreMove = false;
        }

        void Validate(BattleGamePlayer player)
        {
            var isElsewhere = player.viewPosition != new IntVector2(_skill.data.position);
            if (!isElsewhere && !player.isKnockOutFixed) return;
            DebugUtil.ReportBug($"{(isElsewhere ? "スキル発動位置がおかしい " : "スキル発動者が位置がおかしい ")}{player.character.id} data:{_skill.data.position.x},{_skill.data.position.y} アバター: {player.viewPosition}");
            gameMaster.RestartOnEmergency();
        }
    }
}
