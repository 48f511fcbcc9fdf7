/*
 * Fetches a page of news by Get, filtered by category and platform.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class NewsService : HalvoServiceBase<NewsService.Api>
{
    public enum Api { List }

    /// <summary>
    /// The two ids bound the page by news id, not by date, and either can be null.
    /// </summary>
    public Operation<NewsListResponse> List(
        long? olderThanId, long? newerThanId, News.CategoryType categoryType, User.OsType platformType,
        CancellationToken? cancellationToken = null) =>
        Get<NewsListResponse>(Api.List, "api/news/list", cancellationToken,
            ("older_than_id", olderThanId), ("newer_than_id", newerThanId), ("category_type", categoryType), ("platform_type", platformType));
}
