using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A command in the running quest battle of the player.</summary>
abstract class PveCall(string path) : PostCall(path)
{
    public override object Answer(Request request)
    {
        var quests = new Quests(request.World, request.Player, request.Now);
        var bout = quests.Find(request.Input.Long("battle_id"));
        if (bout.IsClosed) return AfterTheEnd(new QuestView(request.Master, bout));
        var answer = Answer(request.Input, bout, quests.Course(bout), new QuestView(request.Master, bout));
        quests.Close(bout);
        return answer;
    }

    /// <summary>The last blow may have fallen while this was on its way.</summary>
    protected virtual object AfterTheEnd(QuestView view) => throw QuestCourse.Outrun("バトルはすでに終了しています。");

    protected abstract object Answer(Input input, Bout bout, QuestCourse course, QuestView view);

    /// <summary>An ally or the player's own fighter who still stands.</summary>
    protected static Combatant Fighter(Input input, Bout bout) =>
        bout.Find(input.Long("battle_character_id")) is { Side: Battle.OrderSequence.First } fighter
            ? fighter.IsActive ? fighter : throw QuestCourse.Outrun("このキャラは行動できません。")
            : throw Refusal.Malformed();

    protected static int Second(Input input) => input.Int("elapsed_time");

    /// <summary>Null when one of the two is missing.</summary>
    protected static IntVector2? Cell(Input input, string x, string y) =>
        input.OptionalInt(x) is { } column && input.OptionalInt(y) is { } row ? new IntVector2(column, row) : default(IntVector2?);
}
