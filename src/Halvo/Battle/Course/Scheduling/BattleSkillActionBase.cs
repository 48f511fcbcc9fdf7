/*
 * Runs the block that a BattleSkillUnit holds for one player, and reports to that unit on creation
 * and on disposal. Play starts CoRun, which waits for CoAction and then sets State.End; a subclass
 * can replace CoAction alone. Reaching the end does not sign off from the unit, so Dispose has to
 * follow.
 */
using System.Collections;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Somebody's part in a skill: what the unit has laid out for him, from start to end.</summary>
public abstract class BattleSkillActionBase : BattleActionBase
{
    readonly BattleSkillUnit _skillUnit;
    UserCoroutine? _coroutine;

    protected BattleSkillActionBase(BattleSkillUnit skillUnit, BattleGamePlayer player, IBattleSkillMaster gameMaster, SkillActionData skillAction) : base(player)
    {
        (_skillUnit, this.gameMaster, this.skillAction) = (skillUnit, gameMaster, skillAction);
        if (skillAction.skillData == null) errorMessage = $"マスターデータに該当するスキルデータがありません: {skillAction.skillId}";
        // Signed on even when skillData is missing, so Dispose is due in that case too.
        skillUnit.OnSkillActionStarted(this);
    }

    public SkillActionData skillAction { get; }

    public string errorMessage { get; } = "";

    public bool isError => errorMessage.Length > 0;

    protected IBattleSkillMaster gameMaster { get; }

    public override void Play()
    {
        if (isError)
        {
            // Ends without a coroutine, so nobody waits for a skill that cannot be shown.
            state = State.End;
            Debug.LogWarning(errorMessage);
            return;
        }
        state = State.Playing;
        _coroutine = player.StartUserCoroutine(CoRun());
    }

    public override void Dispose()
    {
        if (_coroutine != null) player.StopUserCoroutine(_coroutine);
        _coroutine = null;
        _skillUnit.OnSkillActionFinished(this);
        player.avatarController.PlayIdleAnimation(true);
    }

    protected virtual IEnumerator CoAction()
    {
        // A player without a block in the unit is done at once.
        if (_skillUnit.TryGetBlockById(player.character.id, out var block)) yield return block.coStartEnumerator;
    }

    IEnumerator CoRun()
    {
        yield return CoAction();
        state = State.End;
    }
}
