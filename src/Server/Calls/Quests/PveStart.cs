using System.Linq;

namespace Halvo.Server;

/// <summary>A new quest battle; an older one that is still open is lost.</summary>
sealed class PveStart() : PostCall("pve/start")
{
    public override object Answer(Request request)
    {
        var quests = new Quests(request.World, request.Player, request.Now);
        if (quests.Open is { } older) quests.Retire(older);
        var bout = quests.Begin(CompleteAdv.Asked(request), request.Input.Longs("character_ids").Distinct().ToList());
        return new QuestView(request.Master, bout).Info();
    }
}
