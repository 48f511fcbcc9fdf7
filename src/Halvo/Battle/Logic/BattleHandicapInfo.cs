namespace Halvo.BattleCore;

/// <summary>The raised values that somebody fights with, and those they were raised from.</summary>
public sealed class BattleHandicapInfo
{
    public int hp, defense, power, technique;
    public int baseHp, baseDefense, basePower, baseTechnique;
}
