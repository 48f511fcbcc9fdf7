namespace Halvo.Server;

/// <summary>A computer player may do something now: the pace is that of the screen. It is no fault when there is nothing to do.</summary>
sealed class BattleAiAction() : PostCall("battle/request_ai_action")
{
    public override object? Answer(Request request)
    {
        var bout = OnlineBattles.Find(request);
        var fighter = bout.Find(request.Input.Long("battle_character_id")) ?? throw Refusal.Malformed();
        if (!bout.IsClosed) new OnlineCourse(request.World, bout, request.Now).Decide(fighter);
        return null;
    }
}
