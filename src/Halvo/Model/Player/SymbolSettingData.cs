namespace Halvo.Models.Data;

/// The three layers of an emblem, front to back; a null colour draws white.
public partial class UserSymbolSettingData
{
    public int? userSymbolMasterId1 { get; set; }
    public int? colorId1 { get; set; }
    public int? userSymbolMasterId2 { get; set; }
    public int? colorId2 { get; set; }
    public int? userSymbolMasterId3 { get; set; }
    public int? colorId3 { get; set; }
}

public partial class TeamSymbolSettingData
{
    public int? teamSymbolMasterId1 { get; set; }
    public int? colorId1 { get; set; }
    public int? teamSymbolMasterId2 { get; set; }
    public int? colorId2 { get; set; }
    public int? teamSymbolMasterId3 { get; set; }
    public int? colorId3 { get; set; }
}
