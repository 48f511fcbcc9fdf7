namespace Ardun.Build;

/// <summary>How much of the class library a build brings along.</summary>
public enum ApiCompatibilityLevel
{
    Reduced = 198,
    Full = 200,
}
