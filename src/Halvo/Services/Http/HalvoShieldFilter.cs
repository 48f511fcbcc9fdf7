/*
 * Decides by the path whether a request blocks input and whether it shows the networking shield,
 * two independent choices. The counter and the shield are static, thus shared by all requests.
 * What a request adds at its start is taken back when it completes.
 */
using System;
using System.Linq;
using Ardun;
using Ardun.Net.Http;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo.Net;

/// <summary>Covers the screen while requests run, except for those that the player should not notice.</summary>
public sealed class HalvoShieldFilter(IHttpFilter innerFilter) : ChainedHttpFilter(innerFilter)
{
    /// <summary>
    /// Compared as whole paths. "/api/devote" shows the shield without blocking, "/api/room/info"
    /// blocks without showing it, and the quick announcements are in both lists and do neither.
    /// </summary>
    static readonly string[] Nonblocking = ["/api/user/chat_menu_info", "/api/faction/quick_announcement_list", "/api/devote"];

    static readonly string[] Hidden =
    [
        "/api/endpoint", "/api/pre_signup", "/api/faction/quick_announcement_list", "/api/room/info", "/api/room/emoticon",
        "/api/room/join_queue", "/api/arena/room/info", "/api/battle/pre/info", "/api/battle/pre/loading_completed", "/api/report_error",
    ];

    /// <summary>
    /// Found anywhere in the path, so "/api/arena/battle/post_info" is hidden by "/battle/".
    /// </summary>
    static readonly string[] HiddenParts = ["/required_version", "/static/json/", "/battle/", "/pve/"];

    static int blockingRequests;
    static Shield? shield;

    static HalvoShieldFilter() => EngineHost.Reset += () =>
    {
        blockingRequests = 0;
        shield = null;
    };

    public override Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var path = request.RequestUri.LocalPath;
        var blocks = !Nonblocking.Contains(path);
        var shows = !Hidden.Contains(path) && !HiddenParts.Any(part => path.Contains(part, StringComparison.Ordinal));

        if (blocks) blockingRequests++;
        // Fetched by the first request that shows it. Until then a hidden request is only counted,
        // and SetBlock is skipped.
        if (shows) shield ??= Managers.Get<HalvoShield>().networkingShield;
        shield?.SetBlock(blockingRequests > 0);
        if (shows) shield!.Display();
        return base.SendRequestAsync(request, cancellationToken).OnCompleted((Operation<HttpResponseMessage> _) =>
        {
            if (blocks) blockingRequests--;
            if (shows) shield?.Hide();
        });
    }
}
