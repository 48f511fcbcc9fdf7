namespace Halvo.Models.Data;

public partial class AdventureBackgroundMasterData : NamedMasterRow<AdventureBackgroundMasterData>
{
    public string path { get; set; }
    public Background.Pivot smallSizePivot { get; set; }
}
