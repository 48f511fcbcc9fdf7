namespace Halvo;

public sealed partial class BattleActionButtonWindow : IBattleControls;
