using System;

namespace Halvo.Models.Data;

/// <summary>The words by which scripts and pictures call faces.</summary>
public static class NpcFAcialExpressionTypeExtension
{
    private static readonly string[] Names =
        ["通常", "怒り", "楽", "悲しみ", "狂い", "狂い２", "照れ", "驚き", "昇天", "ドヤ", "中毒"];

    public static string ToPathString(this Npc.FacialExpressionType type) => PathWord(type, "face");

    public static string ToPathString(this CharacterImageBase.EyeType type) => PathWord(type, "eye");

    public static string ToPathString(this CharacterImageBase.MouthType type) => PathWord(type, "mouth");

    public static string ToJapaneseString(this Npc.FacialExpressionType type) => (int)type >= 0 && (int)type < Names.Length
        ? Names[(int)type]
        : throw new ArgumentException("Undefined face type");

    private static string PathWord<T>(T type, string kind) where T : struct, Enum => Enum.IsDefined(type)
        ? type.ToString().ToLowerInvariant()
        : throw new ArgumentException($"Undefined {kind} type");
}
