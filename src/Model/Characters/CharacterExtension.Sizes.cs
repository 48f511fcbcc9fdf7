/*
 * Turns figure size types into letters, labels and filter places. The filter runs from small to
 * large, so its places do not follow the enum numbers: Girl is 2 there but comes first, at 0.
 * Types without a place get -1, which must not be used as an index.
 */
namespace Halvo.Models.Data;

/// <summary>The sizes of figures and their clothes.</summary>
public static partial class CharacterExtension
{
    /// <summary>
    /// Only None becomes "?"; an unlisted number still gives an empty string.
    /// </summary>
    public static string GetShortString(this Character.AvatarType type) => type == Character.AvatarType.None ? "?" : type.GetShortStringOrEmpty();

    /// <summary>
    /// For places where an unknown size should show nothing: None gives "" here.
    /// </summary>
    public static string GetShortStringOrEmpty(this Character.AvatarType type) => type switch
    {
        Character.AvatarType.Medium => "M",
        Character.AvatarType.Girl => "S",
        Character.AvatarType.Large => "L",
        _ => "",
    };

    /// <summary>
    /// Medium gives "サイズM" and None "サイズ?".
    /// </summary>
    public static string GetLabel(this Character.AvatarType type) => "サイズ" + type.GetShortString();

    /// <summary>Its place among the cells of the filter.</summary>
    public static int GetFilterIndex(this Character.AvatarType type) => type switch
    {
        Character.AvatarType.Girl => 0,
        Character.AvatarType.Medium => 1,
        Character.AvatarType.Large => 2,
        _ => -1,
    };
}
