using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Where a client that starts anew has to go: an open battle or room, else nowhere.</summary>
sealed class Resume() : PostCall("resume")
{
    public override object Answer(Request request) => new ResumeResponse
    {
        resumeTarget = Battle.ResumeTarget.None,
        userArenaRank = request.People.ArenaRank(request.AccountId),
    };
}
