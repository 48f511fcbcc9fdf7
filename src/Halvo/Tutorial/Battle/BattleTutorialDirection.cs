using System.Collections.Generic;
using System.Linq;

namespace Halvo;

/// <summary>One line of a conversation, and what it is about.</summary>
/// <param name="focusables">The first that can be pointed at now is meant.</param>
/// <param name="handDirection">A hand points at it; without one it stands in the spotlight.</param>
/// <param name="isAlly">Whose words stand on the left.</param>
public sealed class BattleTutorialDirection(string description, int npcId, IEnumerable<IFocusable>? focusables = null, TutorialHand.Direction? handDirection = null, bool isAlly = true)
{
    readonly IFocusable[] _focusables = [.. focusables ?? []];

    public string description { get; } = description;

    public int npcId { get; } = npcId;

    public bool isAlly { get; } = isAlly;

    public TutorialHand.Direction? handDirection { get; } = handDirection;

    public BattleTutorialCell? cell => _focusables.OfType<BattleTutorialCell>().FirstOrDefault();

    public IFocusable? GetFocusable() => _focusables.FirstOrDefault(static focusable => focusable.isFocusable);
}
