namespace Halvo.Models.Data;

public partial class AdventureForegroundMasterData : NamedMasterRow<AdventureForegroundMasterData>
{
    public string path { get; set; }
}
