/*
 * Represents a skill card in a fighter's hand and decides whether it can be played.
 * InspectStateWithoutTarget goes through the reasons that lie in the card and the AP; when none
 * applies it answers Unknown, and InspectState or IsInvokableTo goes on to ask the skill about
 * targets. Master data is looked up on first use and then kept.
 */
namespace Halvo.Models.Data;

public class BattleCharacterSkillData : IdentifiableLong
{
    [PackedKey(1)] public long id { get; set; }
    [PackedKey(2)] public int skillId { get; set; }
    [PackedKey(3)] public int skillLevel { get; set; }
    [PackedKey(4)] public Skill.AvailableType availableType { get; set; }
    [PackedKey(5)] public int waitTurnNumber { get; set; }  // turns until a character skill can be used again
    [PackedKey(6)] public Skill.ValueType skillValueType { get; set; }
    [PackedKey(7)] public int? skillValue { get; set; }
    [PackedKey(8)] public int? effectedSkillValue { get; set; }
    [PackedKey(9)] public int? sealRemainingTurn { get; set; }

    /// <summary>
    /// Once found, the entry stays even if skillId is changed later; a null result is not kept, so
    /// the lookup runs again at the next access.
    /// </summary>
    private SkillData? _skill;
    private SkillEffectMasterData? _effectMaster;

    public enum State
    {
        ApShortage = 0, NoTarget = 1, CharacterSkillUsed = 2, Invokable = 3, SkillEffectUnfulfilled = 4, SkillSealed = 5,
        UnavailableByTrigger = 6, NotInHand = 7,
        /// <summary>Only the target check is left.</summary>
        Unknown = 8
    }

    public SkillData? skill => _skill ??= SkillData.Get(skillId);

    public SkillEffectMasterData? effectMaster => _effectMaster ??= SkillEffectMasterData.Find(skillId, skillLevel);

    /// <summary>How the card is shown and whether it can be played.</summary>
    public State InspectState(IBattleBoard board, IBattleCharacterState performer)
    {
        var state = InspectStateWithoutTarget(performer.ap);
        if (state != State.Unknown)
            return state;
        // skill cannot be null here, since a missing skill has already given NotInHand.
        if (skill!.InspectTargettabilityToAny(board, performer, out var reason))
            return State.Invokable;
        // Every reason other than SkillEffectUnfulfilled is shown as NoTarget.
        return reason == SkillData.UntargetableReason.SkillEffectUnfulfilled ? State.SkillEffectUnfulfilled : State.NoTarget;
    }

    /// <summary>
    /// The first match wins, so the order decides what is shown: a sealed card that also costs too
    /// much reports SkillSealed, not ApShortage. The null check on skill has to come before
    /// consumeAp is read.
    /// </summary>
    public State InspectStateWithoutTarget(int shownAp)
    {
        if (availableType == Skill.AvailableType.Unavailable || skill is null)
            return State.NotInHand;
        if (availableType == Skill.AvailableType.Sealing)
            return State.SkillSealed;
        if (IsUsedCharacterSkill())
            return State.CharacterSkillUsed;
        if (availableType == Skill.AvailableType.UnavailableByTrigger)
            return State.UnavailableByTrigger;
        // AP equal to the cost is enough: with a cost of 3, 3 AP gives Unknown and 2 gives
        // ApShortage.
        return shownAp < skill.consumeAp ? State.ApShortage : State.Unknown;
    }

    public bool IsInvokable(IBattleBoard board, IBattleCharacterState performer) => InspectState(board, performer) == State.Invokable;

    /// <summary>
    /// Tests this one target, so it can be false while IsInvokable is true because of another
    /// target.
    /// </summary>
    public bool IsInvokableTo(IBattleBoard board, IBattleCharacterState performer, IBattleCharacterState target) =>
        InspectStateWithoutTarget(performer.ap) == State.Unknown
        && skill!.InspectTargettabilityTo(performer, target, board, out _);

    /// <summary>
    /// A waitTurnNumber of 2 blocks a character skill, but not an ordinary card; without master
    /// data the answer is false.
    /// </summary>
    public bool IsUsedCharacterSkill() => skill is { isCharacterSkill: true } && waitTurnNumber > 0;
}
