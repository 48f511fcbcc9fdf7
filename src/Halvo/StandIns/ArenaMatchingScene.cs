using Halvo.Models.Data;

namespace Halvo;

public sealed class ArenaMatchingScene : UnbuiltScene
{
    public sealed record SceneParam(
        UserArenaRankData? arenaRank, long? arenaRoomId = null, ArenaRoom.PrivacyType? privacyType = null, long? passcode = null,
        bool isRematch = false, ArenaTopScene.Mode arenaTopMode = ArenaTopScene.Mode.Top)
    {
        public static SceneParam Of(ArenaRoomData room, UserArenaRankData? rank) => new(rank, room.id, room.privacyType, room.password, room.isRematchRoom,
            room.privacyType == ArenaRoom.PrivacyType.Public ? ArenaTopScene.Mode.Top : ArenaTopScene.Mode.Exhibition);
    }
}
