using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What only the characters of players have, human or not.</summary>
sealed class PlayerPart
{
    public long CharacterId { get; set; }

    public int Level { get; set; }

    public EquippedBattleItemData? Outfit { get; set; }

    public EquippedVisualBattleItemData? Look { get; set; }

    /// <summary>The values before a rookie's help; null without it.</summary>
    public BaseValues? Base { get; set; }

    /// <summary>The turn that the player wants to end.</summary>
    public int? EndsTurn { get; set; }

    public sealed record BaseValues(int Hp, int Power, int Technique, int Defense);
}
