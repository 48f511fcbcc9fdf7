namespace Halvo;

public sealed partial class BattleEffectController;
