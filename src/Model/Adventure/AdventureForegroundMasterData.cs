namespace Halvo.Models.Data;

public class AdventureForegroundMasterData : NamedMasterRow<AdventureForegroundMasterData>
{
    public string path { get; set; }
}
