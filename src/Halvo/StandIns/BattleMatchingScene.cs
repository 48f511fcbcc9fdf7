using Halvo.Models.Data;

namespace Halvo;

public sealed class BattleMatchingScene : UnbuiltScene
{
    public sealed record SceneParam(long? roomId, Room.PrivacyType privacyType = Room.PrivacyType.Private, long? password = null);
}
