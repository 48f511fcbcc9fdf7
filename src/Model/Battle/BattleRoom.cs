/*
 * Names the two sides of the stage, neither of them zero.
 */
namespace Halvo.Models.Data;

public static class BattleRoom
{
    public enum StageSide { Left = 1, Right = 2 }
}
