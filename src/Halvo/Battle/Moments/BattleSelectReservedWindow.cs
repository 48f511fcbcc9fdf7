namespace Halvo;

public sealed partial class BattleSelectReservedWindow;
