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
        // Teams of the old side neither take him in nor invite him any more.
        new JoinRequests(request.World, request.Now).Withdraw(player.Id);
        foreach (var offer in new Scouting(request.World, request.Now).Offers(player.Id)) request.World.Entries.Remove(offer.Id);
        player.Settings.ScoutWish = null;
        player.FactionId = target;
        return null;
    }
}
