using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What the calls of rooms have in common.</summary>
static class Gathering
{
    const int Characters = 3, LeastPassword = 10_000, Passwords = 90_000;

    /// <summary>The room that the player is in; the request may name it.</summary>
    public static (Lobby Lobby, LobbyMember Member) Own(Request request, bool isArena = false)
    {
        var named = request.Input.OptionalLong(isArena ? "arena_room_id" : "room_id");
        if (request.World.Lobbies.Of(request.AccountId) is not { } lobby || lobby.IsArena != isArena || !lobby.HasEntered(request.AccountId))
            throw new Refusal(isArena ? Error.ArenaRoomUnknown : Error.RoomUnknown);
        if (named != null && named != lobby.Id) throw new Refusal(isArena ? Error.ArenaRoomUnknown : Error.AlreadyLeft);
        return (lobby, lobby.Find(request.AccountId)!);
    }

    public static FactionHost Host(Request request, Lobby lobby) => new(request.World, lobby, request.Now);

    /// <summary>The player with the three characters that were sent; the first one begins.</summary>
    public static LobbyMember Member(Request request)
    {
        var ids = request.Input.Longs("character_ids");
        if (ids.Count != Characters || ids.Distinct().Count() != Characters) throw Refusal.Malformed();
        foreach (var id in ids) Owned.Fighter(request.Player, id);
        return new LobbyMember { UserId = request.AccountId, CharacterIds = ids, CharacterId = ids[0] };
    }

    /// <summary>Who enters a room has left the one before, and gives up an open quest.</summary>
    public static void Enter(Request request, Lobby lobby, LobbyMember member)
    {
        Refusal.When(IsFighting(request), "対戦が終わるまで、ほかの部屋には入れません。");
        var quests = new Quests(request.World, request.Player, request.Now);
        if (quests.Open is { } quest) quests.Retire(quest);
        while (request.World.Lobbies.Of(member.UserId) is { } former) LobbyHost.Of(request.World, former, request.Now).Leave(former.Find(member.UserId)!);
        LobbyHost.Of(request.World, lobby, request.Now).Enter(member);
    }

    /// <summary>Whoever has left his battle to the computer is free.</summary>
    static bool IsFighting(Request request) =>
        request.World.Battles.Find(request.Player.OnlineBattle) is { IsClosed: false, Online: { } run } && !run.Deserters.Contains(request.AccountId);

    public static long NewPassword(World world)
    {
        while (true)
        {
            long password = LeastPassword + world.Dice.Roll(Passwords);
            if (!world.Lobbies.All.Exists(lobby => lobby.Password == password)) return password;
        }
    }

    /// <summary>A war of the player's faction, while battles are fought.</summary>
    public static int War(Request request, int warId)
    {
        if (!FactionCalendar.IsWarPeriod(request.Now) || !new Wars(request.World, request.Now).Of(request.Player.FactionId).Exists(war => war.id == warId)) throw new Refusal(Error.PeriodOver);
        return warId;
    }

    /// <summary>A post that leads others into the room, once a minute.</summary>
    public static void Announce(Request request, EntryKind chat, Chat.ReferenceType type, Lobby lobby, string name)
    {
        var minute = request.Now.AddSeconds(-request.Now.Second);
        Refusal.When(request.Player.Record.Used(Limits.RoomNotice, minute) > 0, "お知らせは1分に1回までです。");
        request.Player.Record.Spend(Limits.RoomNotice, minute);
        List<ChatReferenceData> references = [new() { referenceType = type, targetId = lobby.Id, phaseWarId = lobby.IsArena ? null : lobby.PhaseWarId, name = name, summary = "" }];
        Channels.Of(request, chat).Post(new ChatPost { SenderId = request.AccountId, Message = "いっしょに戦う仲間を募集中！", References = references, CreatedAt = request.Now });
    }
}
