using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.BattleCore;

/// <summary>One thing that the server decided, as it is mirrored and played.</summary>
public abstract class BattleCoreAction(IEnumerable<long> preceedingActionNumbers, BattleCoreCharacter? character, int turnNumber, Battle.OrderSequence orderSequence)
{
    /// <summary>Action points that somebody gains or loses while the action is shown.</summary>
    public readonly record struct ApDelta(BattleCoreCharacter character, int value);

    /// <summary>Who moves or uses a skill; nobody in a burst.</summary>
    public BattleCoreCharacter? character { get; set; } = character;

    public int turnNumber { get; set; } = turnNumber;

    public Battle.OrderSequence orderSequence { get; set; } = orderSequence;

    /// <summary>These must have arrived before this one is played.</summary>
    public IEnumerable<long> preceedingActionNumbers { get; set; } = preceedingActionNumbers;

    /// <summary>Runs first when the action is applied.</summary>
    public Action? onApply { get; set; }

    public bool finishEmoticonEnabled { get; set; }

    public abstract long actionNumber { get; }

    public virtual bool ContainsBoardChange() => false;

    public abstract IEnumerable<long> EnumerateInvolvedCharacterId();

    public abstract IEnumerable<int> EnumerateInvolvedCell();

    public virtual void Apply() => onApply?.Invoke();

    public void EnableFinishEmoticon() => finishEmoticonEnabled = true;
}
