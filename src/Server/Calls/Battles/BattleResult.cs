namespace Halvo.Server;

/// <summary>What the battle brought. It was paid when it ended, and may be read any number of times.</summary>
sealed class BattleResult() : PostCall("battle/post/info", refresh: true)
{
    public override object Answer(Request request)
    {
        var run = OnlineBattles.Find(request).Online!;
        if (!run.Results.TryGetValue(request.AccountId, out var result)) throw new Refusal(Error.BattleInvalid);
        if (!run.ReadBy.Contains(request.AccountId)) run.ReadBy.Add(request.AccountId);
        return result;
    }
}
