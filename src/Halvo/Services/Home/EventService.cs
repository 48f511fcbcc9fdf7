/*
 * Asks for the information on one event, named by its master id. The call only reads but is sent
 * as a post, hence the record.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class EventService : HalvoServiceBase<EventService.Api>
{
    public enum Api { Info }

    public Operation<EventInfoResponse> Info(int eventMasterId, CancellationToken? cancellationToken = null) =>
        Post<EventInfoResponse>(Api.Info, "api/event/info", new InfoRequest(eventMasterId), cancellationToken);

    public sealed record InfoRequest(int eventMasterId) : SessionRequest;
}
