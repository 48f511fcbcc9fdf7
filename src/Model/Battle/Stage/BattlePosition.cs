/*
 * A board cell that compares by value, fit as a dictionary key.
 */
namespace Halvo.Models.Data;

public readonly record struct BattlePosition(int x, int y)
{
    /// <summary>
    /// Distinct for y from 0 to 9999: (2,3) gives 20003.
    /// </summary>
    public override int GetHashCode() => x * 10000 + y;
}
