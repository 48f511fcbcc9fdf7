/*
 * Numbers the device platforms.
 */
namespace Halvo.Models.Data;

public static class Platform
{
    /// <summary>
    /// All is 0, so an unset value reads as every platform.
    /// </summary>
    public enum Number { All = 0, Ios = 1, Android = 2 }
}
