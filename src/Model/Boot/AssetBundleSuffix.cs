namespace Halvo.Models.Data;

/// <summary>What follows the name of every bundle file.</summary>
public static class AssetBundleSuffix
{
    public const string Value = ".ab";
}
