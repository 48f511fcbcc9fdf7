namespace Halvo;

public sealed class BattleQuestClear : BattleQuestEnd
{
    protected override string Jingle => "jingle_battle_win";
}
