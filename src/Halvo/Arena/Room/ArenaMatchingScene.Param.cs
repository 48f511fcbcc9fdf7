using Halvo.Models.Data;

namespace Halvo;

public sealed partial class ArenaMatchingScene
{
    /// <summary>What is known of a room when one enters it.</summary>
    /// <param name="arenaTopMode">The way back.</param>
    public sealed record SceneParam(
        UserArenaRankData? arenaRank, long? arenaRoomId = null, ArenaRoom.PrivacyType? privacyType = null, long? passcode = null,
        bool isRematch = false, ArenaTopScene.Mode arenaTopMode = ArenaTopScene.Mode.Top)
    {
        public static SceneParam Of(ArenaRoomData room, UserArenaRankData? rank) => new(rank, room.id, room.privacyType, room.password, room.isRematchRoom,
            room.privacyType == ArenaRoom.PrivacyType.Public ? ArenaTopScene.Mode.Top : ArenaTopScene.Mode.Exhibition);
    }

    public enum ViewStatus { Default = 0, MemberWaiting = 1, Leaving = 2 }
}
