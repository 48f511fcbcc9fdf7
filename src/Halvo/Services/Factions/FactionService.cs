/*
 * Reads faction information and moves the user to another faction. TopInfo and TransferTopInfo
 * post records without fields of their own, Transfer posts the chosen faction, and
 * QuickAnnouncementList is the one call that goes out by Get and so needs no record.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class FactionService : HalvoServiceBase<FactionService.Api>
{
    public enum Api { TopInfo, TransferTopInfo, Transfer, QuickAnnouncementList }

    public Operation<FactionTopInfoResponse> TopInfo(CancellationToken? cancellationToken = null) =>
        Post<FactionTopInfoResponse>(Api.TopInfo, "api/faction/top_info", new TopInfoRequest(), cancellationToken);

    /// <summary>
    /// Reads the information for a transfer; it names no target and is separate from the call that
    /// carries the transfer out.
    /// </summary>
    public Operation<FactionTransferTopInfoResponse> TransferTopInfo(CancellationToken? cancellationToken = null) =>
        Post<FactionTransferTopInfoResponse>(Api.TransferTopInfo, "api/faction/transfer_top_info", new TransferTopInfoRequest(), cancellationToken);

    /// <summary>
    /// This is the call that executes the transfer, as its path says.
    /// </summary>
    public Operation<FactionTransferExecuteResponse> Transfer(int targetFactionId, CancellationToken? cancellationToken = null) =>
        Post<FactionTransferExecuteResponse>(Api.Transfer, "api/faction/transfer_execute", new TransferRequest(targetFactionId), cancellationToken);

    public Operation<FactionQuickAnnouncementListResponse> QuickAnnouncementList(CancellationToken? cancellationToken = null) =>
        Get<FactionQuickAnnouncementListResponse>(Api.QuickAnnouncementList, "api/faction/quick_announcement_list", cancellationToken);

    public sealed record TopInfoRequest : SessionRequest;

    public sealed record TransferTopInfoRequest : SessionRequest;

    public sealed record TransferRequest(int targetFactionId) : SessionRequest;
}
