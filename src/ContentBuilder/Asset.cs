using Engine;

namespace Halvo.ContentBuilder;

/// <summary>One thing that the program can ask for by name.</summary>
/// <param name="Pack"><see cref="BuiltIn"/> or the name of a bundle.</param>
/// <param name="Name">Path within the pack, with extension.</param>
/// <param name="Key">Where the cache holds the contents; pixels for a picture.</param>
/// <param name="Sheet">The sheet that the picture belongs to, in the order in which its pictures were added.</param>
public sealed record Asset(string Pack, string Name, PackKind Kind, string Key, PictureInfo? Picture = null, string? Sheet = null)
{
    public const string BuiltIn = "builtin";

    /// <summary>Holds what is only delivered under other names, see <see cref="Build.Deliver"/>.</summary>
    public const string Drawn = "drawn";
}
