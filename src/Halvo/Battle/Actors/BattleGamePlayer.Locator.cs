using System.Numerics;

namespace Halvo;

public sealed partial class BattleGamePlayer
{
    /// <summary>Where plates, buttons and emoticons of this actor hang.</summary>
    public sealed class UiLocator(BattleGamePlayer player, float offsetX = 0, float offsetY = 0, bool stayAtFirstPosition = false, bool isCellRelative = false) : IOverAvatarUiLocator
    {
        Vector3? _overridePosition;

        public bool isLeft => player._avatarController.isLeft;

        public bool stayAtFirstPosition { get; } = stayAtFirstPosition;

        public Vector3 position => _overridePosition
            ?? (isCellRelative ? BattleUtil.ToWorldPosition(player._viewPosition.x, player._viewPosition.y) : player._avatarController.Placement.LocalPosition);

        public bool is3d => player.onStage;

        public int stageY => player._viewPosition.y;

        public float offsetX { get; } = offsetX;

        public float offsetY { get; } = offsetY;

        public void SetOverridePositionRelative(Vector3? position) => _overridePosition = position;
    }
}
