using System.Collections.Generic;

namespace Halvo.Server;

/// <summary>Values of a character kind at level 1 without gear, and the exclusive card it brings. A row of characters.json.</summary>
public sealed class CharacterDocument
{
    public int CharacterMasterId { get; set; }
    public int Hp { get; set; }
    public int Power { get; set; }
    public int Technique { get; set; }
    public int Defense { get; set; }
    public int MaxEquipCost { get; set; }
    /// <summary>The deck it comes with: the exclusive card first, then seven common ones or cards of its job.</summary>
    public List<int> DeckSkillIds { get; set; } = [];
}
