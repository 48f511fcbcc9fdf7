namespace Halvo;

public sealed partial class BattleEffecter;
