namespace Halvo.Models.Data;

public partial class AdventureEmoticonMasterData : NamedMasterRow<AdventureEmoticonMasterData>
{
    public string path { get; set; }
    public string sePath { get; set; }
}
