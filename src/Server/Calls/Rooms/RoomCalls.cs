namespace Halvo.Server;

static class RoomCalls
{
    public static readonly Call[] All =
    [
        new RoomInfo(), new RoomCreate(), new RoomJoin(), new RoomLeave("room/leave", isArena: false), new RoomCharacter(), new RoomReady(), new RoomUnready(),
        new RoomReadyForMatching(), new RoomMakePublic(), new RoomEmoticon(), new NoticeToTeam(),
        new ArenaCreate(), new ArenaJoin(), new ArenaJoinRented(), new ArenaInfo(), new ArenaFill(), new RoomLeave("arena/room/leave", isArena: true), new NoticeToFaction(),
        new RematchAccept("battle/post/rematch_accept"), new RematchCancel("battle/post/rematch_cancel"),
        new RematchAccept("arena/room/rematch_accept"), new RematchCancel("arena/room/rematch_cancel"),
    ];
}
