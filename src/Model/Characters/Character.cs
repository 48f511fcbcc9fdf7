/*
 * Size types of figures and level bands of characters.
 */
namespace Halvo.Models.Data;

public static class Character
{
    public enum AvatarType { None = 0, Medium = 1, Girl = 2, Large = 3 }

    /// <summary>
    /// Numbered from 1, so an unset 0 is not Null.
    /// </summary>
    public enum LevelRange { Null = 1, Range1to10 = 2, Range11to20 = 3, Range21to30 = 4, Range31over = 5 }
}
