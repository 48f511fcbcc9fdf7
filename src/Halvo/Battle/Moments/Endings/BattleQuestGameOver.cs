namespace Halvo;

public sealed class BattleQuestGameOver : BattleQuestEnd
{
    protected override string Jingle => "jingle_battle_lose";
}
