namespace Halvo;

public sealed partial class BattleOverAvatarUiManager;
