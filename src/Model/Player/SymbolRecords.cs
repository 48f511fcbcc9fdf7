using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class UserSymbolData : IdentifiableLong
{
    public long id { get; set; }
    public int userSymbolMasterId { get; set; }
    public int havingAmount { get; set; }
    public DateTime acquiredAt { get; set; }

    public UserSymbolMasterData? userSymbolMaster => UserSymbolMasterData.Get(userSymbolMasterId);
}

public class TeamSymbolData : IdentifiableLong
{
    public long id { get; set; }
    public int teamSymbolMasterId { get; set; }
    public int havingAmount { get; set; }
    public DateTime acquiredAt { get; set; }

    public TeamSymbolMasterData? teamSymbolMaster => TeamSymbolMasterData.Get(teamSymbolMasterId);
}

public class UserSymbolListResponse
{
    public List<UserSymbolData> userSymbols { get; set; }
}

public class UserSymbolEditResponse
{
    public int? userSymbolMasterId1 { get; set; }
    public int? colorId1 { get; set; }
    public int? userSymbolMasterId2 { get; set; }
    public int? colorId2 { get; set; }
    public int? userSymbolMasterId3 { get; set; }
    public int? colorId3 { get; set; }
}

public class TeamSymbolListResponse
{
    public List<TeamSymbolData> teamSymbols { get; set; }
}

public class TeamSymbolEditResponse
{
    public int? teamSymbolMasterId1 { get; set; }
    public int? colorId1 { get; set; }
    public int? teamSymbolMasterId2 { get; set; }
    public int? colorId2 { get; set; }
    public int? teamSymbolMasterId3 { get; set; }
    public int? colorId3 { get; set; }
}
