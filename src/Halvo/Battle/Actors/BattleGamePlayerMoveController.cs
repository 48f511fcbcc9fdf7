using System;

namespace Halvo;

/// <summary>Plays the moves of one figure, one after the other.</summary>
public sealed class BattleGamePlayerMoveController(HalvoAvatarController avatarController, BattleGamePlayer player, Action? onAvatarPositionChange) : IDisposable
{
    public void Dispose() => _ = (avatarController, player, onAvatarPositionChange);
}
