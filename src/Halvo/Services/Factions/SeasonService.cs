/*
 * Reads the season information and the schedule of a phase, both by Get.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class SeasonService : HalvoServiceBase<SeasonService.Api>
{
    public enum Api { Info, Schedule }

    public Operation<SeasonInfoResponse> Info(CancellationToken? cancellationToken = null) =>
        Get<SeasonInfoResponse>(Api.Info, "api/season/info", cancellationToken);

    /// <summary>
    /// The phase id is sent under the handwritten key phase_id, which a renamed parameter would not
    /// change.
    /// </summary>
    public Operation<SeasonScheduleResponse> Schedule(int phaseId, CancellationToken? cancellationToken = null) =>
        Get<SeasonScheduleResponse>(Api.Schedule, "api/season/schedule", cancellationToken, ("phase_id", phaseId));
}
