/*
 * Turns a face into a lowercase path word or a Japanese name, and throws for undefined numbers.
 */
using System;

namespace Halvo.Models.Data;

/// <summary>The words by which scripts and pictures call faces.</summary>
public static class NpcFAcialExpressionTypeExtension
{
    /// <summary>
    /// Indexed by the enum's number: VeryMad = 5 gives the sixth entry. A new face needs its word
    /// at the same position.
    /// </summary>
    private static readonly string[] Names =
        ["通常", "怒り", "楽", "悲しみ", "狂い", "狂い２", "照れ", "驚き", "昇天", "ドヤ", "中毒"];

    /// <summary>
    /// Built from the member's name, VeryMad giving "verymad", so renaming a member changes the
    /// path.
    /// </summary>
    public static string ToPathString(this Npc.FacialExpressionType type) => Enum.IsDefined(type)
        ? type.ToString().ToLowerInvariant()
        : throw new ArgumentException("Undefined face type");

    public static string ToJapaneseString(this Npc.FacialExpressionType type) => (int)type >= 0 && (int)type < Names.Length
        ? Names[(int)type]
        : throw new ArgumentException("Undefined face type");
}
