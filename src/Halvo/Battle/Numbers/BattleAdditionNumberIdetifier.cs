namespace Halvo;

/// <summary>The hits of one action on one fighter, which are added up into one number.</summary>
public readonly record struct BattleAdditionNumberIdetifier(long actionNumber, long battleCharacterId)
{
    public static BattleAdditionNumberIdetifier zero => default;
}
