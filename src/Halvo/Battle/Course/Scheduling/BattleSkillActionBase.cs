using System.Collections;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Somebody's part in a skill.</summary>
public abstract class BattleSkillActionBase(BattleSkillUnit skillUnit, BattleGamePlayer player, BattleGameMaster gameMaster, SkillActionData skillAction) : BattleActionBase(player)
{
    protected readonly BattleSkillUnit skillUnit = skillUnit;
    protected readonly BattleGameMaster gameMaster = gameMaster;

    public SkillActionData skillAction { get; } = skillAction;

    public string errorMessage { get; } = "";

    public bool isError => errorMessage.Length > 0;

    public override void Play() => state = State.End;

    public override void Dispose() { }

    protected virtual IEnumerator CoAction() { yield return null; }
}
