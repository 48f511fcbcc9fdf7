namespace Halvo;

public class BattleSkillBlock
{
}
