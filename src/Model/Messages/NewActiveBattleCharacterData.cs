namespace Halvo.Models.Data;

/// <summary>A character that enters the field in the place of another.</summary>
public sealed class NewActiveBattleCharacterData
{
    [PackedKey(1)] public long userId { get; set; }
    [PackedKey(2)] public long replacedBattleCharacterId { get; set; }
    [PackedKey(3)] public long battleCharacterId { get; set; }
    [PackedKey(4)] public int positionX { get; set; }
    [PackedKey(5)] public int positionY { get; set; }
    [PackedKey(6)] public int ap { get; set; }
}
