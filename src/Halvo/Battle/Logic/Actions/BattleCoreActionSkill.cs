/*
 * Plays one use of a skill, taking its cells, characters and board change from the skill data.
 * Before it is played it gathers action point changes and the chain gauge value; Apply then runs
 * onApply and leaves the effects to the logic.
 */
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.BattleCore;

public sealed class BattleCoreActionSkill(
    IEnumerable<long> preceedingActionNumbers, BattleCoreCharacter? character, SkillActionData data, int turnNumber, Battle.OrderSequence orderSequence, BattleLogic logic)
    : BattleCoreAction(preceedingActionNumbers, character, turnNumber, orderSequence)
{
    /// <summary>
    /// Stays null until the first AddApDelta, while readers get an empty list.
    /// </summary>
    List<ApDelta>? _apDeltaTable;

    public SkillActionData data { get; set; } = data;

    public IReadOnlyList<ApDelta> apDeltaTable => _apDeltaTable ?? (IReadOnlyList<ApDelta>)[];

    /// <summary>What the skill adds to the own side's chain gauge.</summary>
    public int friendBurstGaugeDelta { get; private set; }

    /// <summary>
    /// The gauge's full value after this skill, not the gain. It must be set before CalcBurstDelta
    /// is called.
    /// </summary>
    public int friendBurstGaugeAfterApply { get; private set; }

    public override long actionNumber => data.actionNumber;

    public override bool ContainsBoardChange() => data.ContainsBoardChange();

    public override IEnumerable<long> EnumerateInvolvedCharacterId() => data.EnumerateInvolvedCharacterId();

    public override IEnumerable<int> EnumerateInvolvedCell() => data.EnumerateInvolvedCell();

    public void AddApDelta(BattleCoreCharacter character, int value) => (_apDeltaTable ??= []).Add(new ApDelta(character, value));

    public void SetFriendBurstGaugeAfterApply(int value) => friendBurstGaugeAfterApply = value;

    /// <summary>
    /// Can be negative: if the gauge stood at 80 and is 20 after the skill, the result is -60.
    /// </summary>
    public void CalcBurstDelta(int lastValue) => friendBurstGaugeDelta = friendBurstGaugeAfterApply - lastValue;

    public override void Apply()
    {
        base.Apply();
        logic.OnApplySkillComplete(data);
    }
}
