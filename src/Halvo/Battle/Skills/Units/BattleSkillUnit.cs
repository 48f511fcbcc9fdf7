using System.Collections.Generic;
using System.Numerics;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The performance of what the server has decided, with the actors of the battle. Units are used again.</summary>
public sealed partial class BattleSkillUnit : SkillUnitBase
{
    public delegate void OnSkillUnitStateChangedHandler(BattleSkillUnit unit);

    /// <summary>Told once, when everybody has played his part.</summary>
    public OnSkillUnitStateChangedHandler? onSkillActionEnd { get; set; }

    public override long performerBlockId => 0;

    public override long selectedTargetBlockId => 0;

    public static BattleSkillUnit ObtainInstance() => new();

    public static void ReturnInstance(BattleSkillUnit unit) { }

    public IReadOnlyList<BattleActionBase> Setup(BattleGameMaster gameMaster, SkillActionData skillAction)
    {
        onSkillActionEnd?.Invoke(this);
        return [];
    }

    public void OnSkillActionStarted(BattleSkillActionBase action) { }

    public void OnSkillActionFinished(BattleSkillActionBase action) { }

    public override void OnSkillEnd(SkillEndReason reason) { }

    public override float GetStageEdgeWordX(bool isLeft) => 0;

    public override Vector3 GetWorldPosition(bool isLeft, Vector3 originalPosition, float deltaX, float deltaY) => originalPosition;
}
