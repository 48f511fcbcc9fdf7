namespace Halvo.Models.Data;

/// <summary>A character that enters the field in the place of another.</summary>
public sealed class NewActiveBattleCharacterData
{
    public long userId { get; set; }
    public long replacedBattleCharacterId { get; set; }
    public long battleCharacterId { get; set; }
    public int positionX { get; set; }
    public int positionY { get; set; }
    public int ap { get; set; }
}
