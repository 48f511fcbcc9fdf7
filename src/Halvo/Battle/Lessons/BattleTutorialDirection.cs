using System.Collections.Generic;
using System.Linq;

namespace Halvo;

/// <summary>One line of a conversation, and what it is about.</summary>
/// <param name="isAlly">Whose words stand on the left.</param>
public sealed class BattleTutorialDirection(string description, int npcId, bool isAlly = true)
{
    readonly IFocusable? _focusable;
    readonly IFocusable[] _focusables = [];

    /// <param name="handDirection">A hand points at it; without one it stands in the spotlight.</param>
    public BattleTutorialDirection(string description, int npcId, IFocusable focusable, TutorialHand.Direction? handDirection = null, bool isAlly = true) : this(description, npcId, isAlly) =>
        (_focusable, this.handDirection) = (focusable, handDirection);

    /// <summary>About the first of both groups that can be pointed at when it is said.</summary>
    public BattleTutorialDirection(string description, int npcId, IEnumerable<IFocusable> group1, IEnumerable<IFocusable> group2) : this(description, npcId) =>
        _focusables = [.. group1, .. group2];

    public string description { get; } = description;

    public int npcId { get; } = npcId;

    public bool isAlly { get; } = isAlly;

    public TutorialHand.Direction? handDirection { get; }

    /// <summary>Who is meant answers from the board.</summary>
    public int? answeringNpcId { get; init; }

    /// <summary>The hand shows what the player shall touch.</summary>
    public bool isRequest => handDirection != null;

    /// <summary>A square is marked on the board as well.</summary>
    public BattleTutorialArrangement.Cell? cell => _focusable as BattleTutorialArrangement.Cell;

    public IFocusable? GetFocusable() => _focusable ?? _focusables.FirstOrDefault(static focusable => focusable.isFocusable);
}
