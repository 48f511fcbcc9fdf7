using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

static class NewsPages
{
    /// <summary>What has been published by now, newest first.</summary>
    public static List<NewsData> Shown(Request request) =>
        request.Master.World.news.Where(item => item.displayedAt <= request.Now).Select(item => WithRanking(request, item)).OfType<NewsData>()
            .OrderByDescending(item => item.displayedAt).ThenByDescending(item => item.id).ToList();

    /// <summary>"{1}" is the faction that led on the evening before. Nobody is told of wars that have not been fought.</summary>
    static NewsData? WithRanking(Request request, NewsData item)
    {
        if (!item.body.Contains("{1}")) return item;
        var ranking = request.World.WarHistory.Find(FactionCalendar.EndedPhase(item.displayedAt))?.Rankings;
        if (ranking == null) return null;
        var names = ranking.OrderBy(static row => row.rank).Select(row => request.Master.Document.factions.Find(faction => faction.id == row.factionId)?.name ?? "").ToList();
        return new NewsData
        {
            id = item.id, categoryType = item.categoryType, displayedAt = item.displayedAt, npcId = item.npcId, bannerName = item.bannerName, bannerLink = item.bannerLink, imageName = item.imageName,
            title = Fill(item.title), body = Fill(item.body),
        };

        string Fill(string text)
        {
            for (var i = 0; i < names.Count; i++) text = text.Replace($"{{{i + 1}}}", names[i]);
            return text;
        }
    }
}
