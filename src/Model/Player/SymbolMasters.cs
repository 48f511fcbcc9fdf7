using System;
using System.Linq;

namespace Halvo.Models.Data;

public class UserSymbolMasterData : MasterRow<UserSymbolMasterData>
{
    public string name { get; set; }
    public int sortOrder { get; set; }
    public string description { get; set; }
    public bool canChangeColor { get; set; }
    public int imageId { get; set; }
    public UserSymbol.ReceiveContextType receiveContextType { get; set; }
    public int? receiveContextValue1 { get; set; }
    public int? receiveContextValue2 { get; set; }
    public DateTime? startAt { get; set; }
    public DateTime? endAt { get; set; }

    /// <summary>The part that comes with a character.</summary>
    public static UserSymbolMasterData? GetByCharacterMasterId(int characterId) => MasterData.usersymbolmasters.FirstOrDefault(
        row => row.receiveContextType == UserSymbol.ReceiveContextType.CharacterReceive && row.receiveContextValue1 == characterId);
}

public class TeamSymbolMasterData : MasterRow<TeamSymbolMasterData>
{
    public string name { get; set; }
    public int sortOrder { get; set; }
    public string description { get; set; }
    public bool canChangeColor { get; set; }
    public int imageId { get; set; }
    public bool isBackground { get; set; }
}
