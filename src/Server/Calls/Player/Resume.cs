using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Where a client that starts anew has to go: an open battle or room, else nowhere. In a room, every new connection asks.</summary>
sealed class Resume() : PostCall("resume")
{
    public override object Answer(Request request)
    {
        var player = request.Player;
        var lobby = request.World.Lobbies.Of(request.AccountId);
        var room = lobby?.HasEntered(request.AccountId) == true ? lobby : null;
        var battle = player.OnlineBattle != 0 && request.World.Battles.Find(player.OnlineBattle) is { } bout ? new OnlineView(request.Master, bout, request.Now).Resume(player.Id) : null;
        var quest = lobby == null && battle == null ? new Quests(request.World, request.Player, request.Now).Open : null;
        return new ResumeResponse
        {
            resumeTarget = (battle?.isArena ?? lobby?.IsArena) is { } isArena ? isArena ? Battle.ResumeTarget.Arena : Battle.ResumeTarget.Gvg
                : quest != null ? Battle.ResumeTarget.Pve : Battle.ResumeTarget.None,
            room = room is { IsArena: false } ? new RoomInfoForResumeData { id = room.Id, status = room.Status } : null,
            arenaRoom = room is { IsArena: true } ? ArenaInfo.View(room) : null,
            battle = battle,
            questBattle = quest == null ? null : new QuestView(request.Master, quest).Resume(),
            userArenaRank = request.People.ArenaRank(request.AccountId),
        };
    }
}
