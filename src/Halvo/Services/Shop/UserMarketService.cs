/*
 * Fetches the top information of the player's market through a single Get that adds no query
 * values.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class UserMarketService : HalvoServiceBase<UserMarketService.Api>
{
    public enum Api { TopInfo }

    public Operation<UserMarketTopInfoResponse> TopInfo(CancellationToken? cancellationToken = null) =>
        Get<UserMarketTopInfoResponse>(Api.TopInfo, "api/user/market/top_info", cancellationToken);
}
