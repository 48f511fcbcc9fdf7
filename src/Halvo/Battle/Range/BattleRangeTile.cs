using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One coloured cell: where somebody can go, what a skill reaches, what an enemy threatens.</summary>
public sealed partial class BattleRangeTile : BattleTile, IHighlightable
{
    [Layout] SceneObject? root = null!;

    public enum Type
    {
        None = 0,
        Movable = 1,
        Unmovable = 2,
        SkillAttackTargetable = 3,
        SkillRecoveryTargetable = 4,
        SkillBuffTargetable = 5,
        SkillDebuffTargetable = 6,
        SkillAttackEffectReachable = 7,
        SkillRecoveryEffectReachable = 8,
        SkillBuffEffectReachable = 9,
        SkillDebuffEffectReachable = 10,
        SkillPreview = 11,
        SkillInvokingHit = 12,
        SkillInvokingVacant = 13,
        WarningHard = 14,
        WarningSoft = 15,
    }

    public Type type { get; set; }

    /// <summary>Absent for the player's own ranges.</summary>
    public IBattleCharacterState? owner { get; set; }

    public override bool IsDisposed => root == null;

    public override void Setup() { }
    public override void SetSortingOrder(int value) { }
    public void OnHighlight() { }
    public void OnUnhighlight() { }
    public override void UpdatePerFrame(float deltaTime) { }
    public override void Dispose() => root = null;
}
