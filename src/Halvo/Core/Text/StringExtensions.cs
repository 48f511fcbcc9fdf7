/*
 * Turns snake_case into camel case, the lower form building on the upper; null and empty come back
 * unchanged, while underscores alone become empty in the upper form and stay in the lower.
 */
using System;
using System.Linq;

namespace Halvo.Util;

public static class StringExtensions
{
    /// <summary>"user_name" becomes "UserName".</summary>
    public static string? SnakeToUpperCamel(this string? text) => string.IsNullOrEmpty(text)
        ? text
        : string.Concat(text.Split('_', StringSplitOptions.RemoveEmptyEntries).Select(word => char.ToUpperInvariant(word[0]) + word[1..]));

    /// <summary>"user_name" becomes "userName".</summary>
    public static string? SnakeToLowerCamel(this string? text) => text.SnakeToUpperCamel() is { Length: > 0 } camel
        ? char.ToLowerInvariant(camel[0]) + camel[1..]
        : text;
}
