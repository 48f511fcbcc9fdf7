namespace Halvo;

public sealed partial class BattleGamePlayerController;
