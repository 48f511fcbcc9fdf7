namespace Halvo.Models.Data;

/// The three layers of an emblem, front to back; a null colour draws white.
public class UserSymbolSettingData
{
    public int? userSymbolMasterId1 { get; set; }
    public int? colorId1 { get; set; }
    public int? userSymbolMasterId2 { get; set; }
    public int? colorId2 { get; set; }
    public int? userSymbolMasterId3 { get; set; }
    public int? colorId3 { get; set; }

    public void Update(UserSymbolEditResponse response)
    {
        (userSymbolMasterId1, colorId1) = (response.userSymbolMasterId1, response.colorId1);
        (userSymbolMasterId2, colorId2) = (response.userSymbolMasterId2, response.colorId2);
        (userSymbolMasterId3, colorId3) = (response.userSymbolMasterId3, response.colorId3);
    }
}

public class TeamSymbolSettingData
{
    public int? teamSymbolMasterId1 { get; set; }
    public int? colorId1 { get; set; }
    public int? teamSymbolMasterId2 { get; set; }
    public int? colorId2 { get; set; }
    public int? teamSymbolMasterId3 { get; set; }
    public int? colorId3 { get; set; }

    public void Update(TeamSymbolEditResponse response)
    {
        (teamSymbolMasterId1, colorId1) = (response.teamSymbolMasterId1, response.colorId1);
        (teamSymbolMasterId2, colorId2) = (response.teamSymbolMasterId2, response.colorId2);
        (teamSymbolMasterId3, colorId3) = (response.teamSymbolMasterId3, response.colorId3);
    }
}
