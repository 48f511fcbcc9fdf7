namespace Halvo;

public sealed partial class BattleSkillUnit;
