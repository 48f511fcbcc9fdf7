using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Where a client that starts anew has to go: an open battle or room, else nowhere.</summary>
sealed class Resume() : PostCall("resume")
{
    public override object Answer(Request request)
    {
        var quest = new Quests(request.World, request.Player, request.Now).Open;
        return new ResumeResponse
        {
            resumeTarget = quest == null ? Battle.ResumeTarget.None : Battle.ResumeTarget.Pve,
            questBattle = quest == null ? null : new QuestView(request.Master, quest).Resume(),
            userArenaRank = request.People.ArenaRank(request.AccountId),
        };
    }
}
