namespace Halvo;

public sealed partial class BattleSpeakManager
{
    public enum Type
    {
        None = 0,
        SkillStart = 1,
        SkillEnd = 2,
        KnockOut = 3,
        Navigation = 4,
        Dying = 5,
        FriendBurst = 6,
        EnemyBurst = 7,
        BattleStart = 8,
        Arrival = 9,
        Win = 10,
        Lose = 11,
        Emoticon = 12,
        EnemyCall = 13,
        EnemyArrival = 14,
        Buchikire = 15,
        BossEnter = 16,
        NewWave = 17,
        GotDamage = 18,
        EachAdditionalAttack = 19,
        AdditionalAttackStart = 20,
        Combo = 21,
    }
}
