using Halvo.Models.Data;

namespace Halvo.Server;

sealed class TransferTopInfo() : PostCall("faction/transfer_top_info")
{
    public override object Answer(Request request) => new FactionTransferTopInfoResponse { factionRankings = new Wars(request.World, request.Now).Rankings() };
}
