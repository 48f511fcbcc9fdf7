namespace Halvo.Models.Data;

public class AdventureEmoticonMasterData : NamedMasterRow<AdventureEmoticonMasterData>
{
    public string path { get; set; }
    public string sePath { get; set; }

    public bool hasSe => !string.IsNullOrEmpty(sePath);
}
