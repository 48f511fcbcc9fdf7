using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Where a client that starts anew has to go: an open battle or room, else nowhere. In a room, every new connection asks.</summary>
sealed class Resume() : PostCall("resume")
{
    public override object Answer(Request request)
    {
        var lobby = request.World.Lobbies.Of(request.AccountId);
        var room = lobby?.HasEntered(request.AccountId) == true ? lobby : null;
        return new ResumeResponse
        {
            resumeTarget = lobby == null ? Battle.ResumeTarget.None : lobby.IsArena ? Battle.ResumeTarget.Arena : Battle.ResumeTarget.Gvg,
            room = room is { IsArena: false } ? new RoomInfoForResumeData { id = room.Id, status = room.Status } : null,
            arenaRoom = room is { IsArena: true } ? ArenaInfo.View(room) : null,
            userArenaRank = request.People.ArenaRank(request.AccountId),
        };
    }
}
