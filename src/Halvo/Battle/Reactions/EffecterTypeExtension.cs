/*
 * Handles effecter types as sets of bits; Add and Remove return a new value and leave the given
 * one alone, so the result has to be stored.
 */
namespace Halvo;

public static class EffecterTypeExtension
{
    /// <summary>All of the other ones.</summary>
    public static bool Contains(this BattleEffecter.EffecterType self, BattleEffecter.EffecterType other) => (self & other) == other;

    public static BattleEffecter.EffecterType Add(this BattleEffecter.EffecterType self, BattleEffecter.EffecterType other) => self | other;

    public static BattleEffecter.EffecterType Remove(this BattleEffecter.EffecterType self, BattleEffecter.EffecterType other) => self & ~other;
}
