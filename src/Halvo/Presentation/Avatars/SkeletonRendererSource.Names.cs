/*
 * Forms the bundle names for skeletons, bodies and garments and has the manifest turn them into
 * addresses. SizeOf supplies the word for the body type that skeleton and garment names share. For
 * a type without one, the skeleton address is null, while a garment path throws.
 */
using System;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class SkeletonRendererSource
{
    /// <summary>Null for a body type that nobody has.</summary>
    public static Uri? GetAnimationAssetUri(Character.AvatarType type) => SizeOf(type) is { } size ? GetUri("avatar_motion_" + size, "skeleton.skel") : null;

    public static Uri GetBodyAssetUri(string avatarFileName) => GetUri("avatar_prime_" + avatarFileName, null);

    /// <summary>The folder of a garment: "girl_tops_221001".</summary>
    public static string GetPartsAssetPath(int partsId, Character.AvatarType type, BatchCategory category)
    {
        var size = SizeOf(type) ?? throw new NotSupportedException($"アバタータイプ：[{type}]はサーポートしません");
        var part = category switch
        {
            BatchCategory.Tops => "tops",
            BatchCategory.Bottoms => "bottoms",
            BatchCategory.Glove => "glove",
            BatchCategory.Shoes => "shoes",
            _ => throw new NotSupportedException($"アバターパーツ：[{category}]はサーポートしません"),
        };
        return $"{size}_{part}_{partsId}";
    }

    /// <summary>A bundle, or one asset of it.</summary>
    public static Uri GetUri(string assetBundleName, string? assetName)
    {
        var uri = HalvoAssetBundleManifest.Instance.GetAssetBundleUri(assetBundleName + AssetBundleSuffix.Value);
        // Without an asset name the address stands for the whole bundle, as for bodies.
        if (string.IsNullOrEmpty(assetName)) return uri;
        // The asset is added to what the fragment already holds: "#a=1" becomes
        // "#a=1&asset=skeleton.skel", an empty one "#asset=skeleton.skel".
        var fragment = uri.Fragment.TrimStart('#');
        return new UriBuilder(uri) { Fragment = (fragment == "" ? "asset=" : fragment + "&asset=") + assetName }.Uri;
    }

    /// <summary>
    /// A new body type needs its word here before its skeleton or garments can be found.
    /// </summary>
    static string? SizeOf(Character.AvatarType type) => type switch
    {
        Character.AvatarType.Medium => "medium",
        Character.AvatarType.Girl => "girl",
        Character.AvatarType.Large => "large",
        _ => null,
    };
}
