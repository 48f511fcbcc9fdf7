namespace Halvo;

public sealed partial class BattleGamePlayer;
