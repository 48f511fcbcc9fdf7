using System;
using Ardun.Util;

namespace Halvo.Models.Data;

public class NewsData
{
    public int id { get; set; }
    public News.CategoryType categoryType { get; set; }
    public string title { get; set; }
    public DateTime displayedAt { get; set; }
    public string bannerName { get; set; }
    public string bannerLink { get; set; }
    public int npcId { get; set; }
    public string imageName { get; set; }
    public string body { get; set; }

    private NpcData? _npcData;

    public string GetCreatedAtString(DateTime now) => displayedAt.ToListText(now);

    /// <summary>Older items no longer count as new.</summary>
    public bool isThreeDaysPast => DateTimeUtil.Now - displayedAt > TimeSpan.FromDays(3);

    public string newsTypeName => categoryType switch
    {
        News.CategoryType.Notice => "お知らせ",
        News.CategoryType.Trouble => "メンテナンス・不具合",
        News.CategoryType.Event => "イベント・キャンペーン",
        _ => "NONE",
    };

    public NpcData? npcData => _npcData ??= NpcData.Get(npcId);

    public bool withBanner => !string.IsNullOrEmpty(bannerLink);
}
