using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The skeleton of each body type, read once.</summary>
public static class AvatarSkeletonDataCache
{
    static readonly Dictionary<Character.AvatarType, SkeletonData> skeletons = [];

    static AvatarSkeletonDataCache() => EngineHost.Reset += skeletons.Clear;

    public static bool Contains(Character.AvatarType type) => skeletons.ContainsKey(type);

    public static bool TryGet(Character.AvatarType type, [NotNullWhen(true)] out SkeletonData? skeleton) => skeletons.TryGetValue(type, out skeleton);

    public static void Add(Character.AvatarType type, SkeletonData skeleton) => skeletons.Add(type, skeleton);

    public static void Remove(Character.AvatarType type) => skeletons.Remove(type);

    public static void Clear()
    {
        foreach (var skeleton in skeletons.Values) skeleton.Destroy();
        skeletons.Clear();
    }
}
