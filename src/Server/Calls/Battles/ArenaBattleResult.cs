namespace Halvo.Server;

sealed class ArenaBattleResult() : PostCall("arena/battle/post_info", refresh: true)
{
    public override object Answer(Request request)
    {
        var run = OnlineBattles.Find(request).Online!;
        if (!run.ArenaResults.TryGetValue(request.AccountId, out var result)) throw new Refusal(Error.BattleInvalid);
        if (!run.ReadBy.Contains(request.AccountId)) run.ReadBy.Add(request.AccountId);
        return result;
    }
}
