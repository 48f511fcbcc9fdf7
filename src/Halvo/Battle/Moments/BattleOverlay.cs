namespace Halvo;

public sealed partial class BattleOverlay;
