namespace Halvo.Server;

/// <summary>To another faction, three times a season. The team stays behind.</summary>
sealed class TransferExecute() : PostCall("faction/transfer_execute", refresh: true)
{
    public override object? Answer(Request request)
    {
        var (player, target) = (request.Player, request.Input.Int("target_faction_id"));
        if (!request.Master.Document.factions.Exists(faction => faction.id == target) || target == player.FactionId) throw Refusal.Malformed();
        Refusal.When(TransferInfo.Remaining(request) <= 0, "今シーズンはこれ以上連合を移籍できません。");
        player.Record.Spend(Limits.FactionTransfer, TransferInfo.Season(request));
        request.World.Society.Leave(player.Id);
        player.FactionId = target;
        return null;
    }
}
