namespace Halvo.Models.Data;

public class AdventureBgmMasterData : NamedMasterRow<AdventureBgmMasterData>
{
    public string path { get; set; }
}

public class AdventureSeMasterData : NamedMasterRow<AdventureSeMasterData>
{
    public string path { get; set; }
}

public class AdventureCharacterMasterData : NamedMasterRow<AdventureCharacterMasterData>
{
    public int? npcId { get; set; }
    public string defaultBgColorCode { get; set; }
}

public class AdventureCharacterVoiceMasterData : NamedMasterRow<AdventureCharacterVoiceMasterData>
{
    public int adventureCharacterId { get; set; }
    public string path { get; set; }
}
