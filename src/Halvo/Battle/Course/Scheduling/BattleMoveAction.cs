/*
 * Plays a move result for one player: Play chooses between walking, jumping to the cell and
 * finishing on the spot, Arrive adds the burn if there is damage, and Finish closes the action.
 * Paths that call Finish directly show no burn; those through Arrive do. Finish reports the end
 * once, because it checks and sets the state before anything else.
 */
using System.Collections;
using System.Collections.Generic;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Somebody walks, and may burn on arriving.</summary>
public sealed class BattleMoveAction(BattleGamePlayer player, BattleGameMaster gameMaster, BattleCoreActionMove coreAction, BattleActionBase.OnEnd? onEnd = null) : BattleActionBase(player)
{
    readonly MoveActionData _data = coreAction.data;
    readonly List<string>? _releasedEffectDescriptions = coreAction.data.releasedEffectDescriptions;
    readonly int _burnDamage = coreAction.data.burnEffect?.damage ?? 0;
    Routine? _routine;

    public override void Play()
    {
        state = State.Playing;
        // Somebody who is taken back stands where the battle has shown him; what else the server has told of him is still to be shown.
        var to = _data.isCancelling ? player.character.position : new IntVector2(_data.moveTo);
        if (_data.isCancelling && !player.afterPreMove) Finish();
        else if (player.viewPosition == to)
        {
            // Nothing is left to walk, but the burn of this result is still due.
            player.afterPreMove = false;
            Arrive();
        }
        else if (_data.isCancelling)
        {
            player.MoveImmediately(to);
            player.afterPreMove = false;
            Finish();
        }
        else if (player.avatarController.isPlayingSkill)
        {
            // Still busy: he does not walk, but stands there from now on.
            if (!_data.isPreMove) player.MoveImmediately(to);
            Finish();
        }
        else
        {
            // Kept on the player, so that a later cancelling move knows whether there is a step to
            // take back.
            player.afterPreMove = _data.isPreMove;
            var isMine = gameMaster.logic.IsSelf(player.character);
            player.MoveForBattle(to.x, to.y, _ => player.PlayMoveSmokeEffect(), isMine ? gameMaster.actionButtonWindow.HideClickedMoveTile : null, Arrive);
        }
    }

    public override void Dispose()
    {
        // Stops the burn without calling Finish, so onEnd is not invoked from here.
        _routine?.Stop();
        _routine = null;
    }

    void Arrive()
    {
        if (_burnDamage > 0) _routine = player.StartRoutine(CoBurn());
        else Finish();
    }

    IEnumerator CoBurn()
    {
        var hit = player.avatarController.PlayAnimationOnce("damage_hit");
        player.OnDidTakeDamage(_burnDamage, isEndured: false, isCritical: false, withSkillEffect: null);
        player.PlayOverTimeDamageVoice();
        player.PlayOverTimeHitEffect(SkillMotionCommonEffectSituation.BurnHit);
        if (hit != null) yield return new WaitSeconds(hit.Motion.Duration);
        // Cleared before Finish, so that a Dispose called from onEnd does not stop the routine it
        // is running in.
        _routine = null;
        Finish();
    }

    void Finish()
    {
        if (state == State.End) return;
        // Set before onEnd runs: a callback that leads back here returns at the check above.
        state = State.End;
        onEnd?.Invoke();
        gameMaster.AddSkillMessage(_releasedEffectDescriptions);
        BattleTutorialManager.DidMove(player.character, _data.moveTo.x, _data.moveTo.y);
    }
}
