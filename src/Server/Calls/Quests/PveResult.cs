namespace Halvo.Server;

/// <summary>What the last quest brought: any number of times, it was paid when the battle ended.</summary>
sealed class PveResult() : GetCall("pve/info/result", refresh: true)
{
    public override object Answer(Request request) =>
        new Quests(request.World, request.Player, request.Now).Find(request.Input.Long("battle_id")).Quest!.Result ?? throw new Refusal(Error.BattleInvalid);
}
