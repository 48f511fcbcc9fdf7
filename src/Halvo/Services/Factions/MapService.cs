/*
 * Fetches the map information by a Get without arguments and returns it as a typed operation.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class MapService : HalvoServiceBase<MapService.Api>
{
    public enum Api { Info }

    public Operation<MapInfoResponse> Info(CancellationToken? cancellationToken = null) =>
        Get<MapInfoResponse>(Api.Info, "api/map/info", cancellationToken);
}
