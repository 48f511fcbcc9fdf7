namespace Halvo.Server;

/// <summary>Gives up. Doing so again changes nothing.</summary>
sealed class PveRetire() : PostCall("pve/retire", refresh: true)
{
    public override object? Answer(Request request)
    {
        var quests = new Quests(request.World, request.Player, request.Now);
        quests.Retire(quests.Find(request.Input.Long("battle_id")));
        return null;
    }
}
