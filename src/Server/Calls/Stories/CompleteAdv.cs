using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>An adventure was read to its end. That of a quest is only marked: the quest is still to be won.</summary>
sealed class CompleteAdv() : PostCall("story/complete_adv", refresh: true)
{
    public override object Answer(Request request)
    {
        var stories = new Stories(request.World, request.Player, request.Now);
        var scenario = Asked(request);
        // The game says so itself, and leads back to the stories that go on.
        if (stories.IsOver(scenario)) throw new Refusal(Error.EventOver);
        stories.Require(scenario);
        if (!scenario.IsQuest) return new CompleteAdvResponse { isAdvFirstTimeCleared = stories.Clear(scenario, second: false, third: false).First };
        var isFirst = stories.Marks(scenario) is not { IsRead: true };
        stories.Read(scenario);
        return new CompleteAdvResponse { isAdvFirstTimeCleared = isFirst };
    }

    public static Scenario Asked(Request request)
    {
        var asked = new[] { ("game", StoryKind.Game), ("character", StoryKind.Character), ("event", StoryKind.Event), ("faction", StoryKind.Faction) }
            .Select(kind => (Kind: kind.Item2, Id: request.Input.OptionalInt($"{kind.Item1}_story_master_id"))).Where(kind => kind.Id != null).ToList();
        return asked is [var (kind, id)] && request.Master.Scenarios.Find(kind, id!.Value) is { } scenario ? scenario : throw Refusal.Malformed();
    }
}
