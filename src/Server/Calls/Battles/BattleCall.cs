namespace Halvo.Server;

/// <summary>A command in a battle between players. What comes of it is pushed to everybody.</summary>
abstract class BattleCall(string path) : PostCall(path)
{
    public override object? Answer(Request request)
    {
        var bout = OnlineBattles.Find(request);
        return bout.IsClosed ? AfterTheEnd() : Answer(request, bout, new OnlineCourse(request.World, bout, request.Now));
    }

    /// <summary>Somebody else's blow may have ended the battle while this was on its way.</summary>
    protected virtual object? AfterTheEnd() => throw QuestCourse.Outrun("バトルはすでに終了しています。");

    protected abstract object? Answer(Request request, Bout bout, OnlineCourse course);

    protected static Combatant Own(Request request, Bout bout, string name = "battle_character_id") =>
        bout.Find(request.Input.Long(name)) is { } fighter && fighter.UserId == request.AccountId ? fighter : throw Refusal.Malformed();

    protected static IntVector2 Cell(Input input, string x, string y) => new(input.Int(x), input.Int(y));
}
