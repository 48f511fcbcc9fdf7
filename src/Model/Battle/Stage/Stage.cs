/*
 * Names the kinds of square that a stage is built from.
 */
namespace Halvo.Models.Data;

public static class Stage
{
    /// <summary>
    /// Starts at 1, so an unset square (0) is neither kind and does not count as Normal.
    /// </summary>
    public enum SquareType { Normal = 1, CanNotMove = 2 }
}
