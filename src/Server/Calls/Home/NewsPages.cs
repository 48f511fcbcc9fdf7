using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

static class NewsPages
{
    /// <summary>What has been published by now, newest first.</summary>
    public static List<NewsData> Shown(Request request) =>
        request.Master.World.news.Where(item => item.displayedAt <= request.Now).OrderByDescending(item => item.displayedAt).ThenByDescending(item => item.id).ToList();
}
