/*
 * Records shown with the faction top: news, quick announcements and command chat.
 */
using System;

namespace Halvo.Models.Data;

public class FactionNewsData : IdentifiableLong
{
    public long id { get; set; }
    public string subject { get; set; }
    public string body { get; set; }
    public DateTime createdAt { get; set; }
}

/// <summary>
/// targetType says whether a faction, a team or a player is concerned. The symbols and the faction
/// id are nullable, so check the one to be used before reading it.
/// </summary>
public class FactionQuickAnnouncementData : IdentifiableLong
{
    public long id { get; set; }
    public FactionQuickAnnouncement.TargetType targetType { get; set; }
    public TeamSymbolSettingData? teamSymbolSettingData { get; set; }
    public UserSymbolSettingData? userSymbolSettingData { get; set; }
    public int? factionId { get; set; }
    public string body { get; set; }
    public DateTime createdAt { get; set; }
}

public class FactionCommandChatData : ChatData
{
    public string title { get; set; }
    public bool isDisplayFactionTop { get; set; }

    /// <summary>
    /// Changes this object alone and sends nothing.
    /// </summary>
    public void SetIsDisplayFactionTop(bool isDisplay) => isDisplayFactionTop = isDisplay;
}
