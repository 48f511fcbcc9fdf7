/*
 * Fills a row with the face, name, build and displayed number of one character, and tells other
 * code whether the character's avatar bundle is in the manifest. The face is loaded through a
 * PictureSlot that is disposed with the row.
 */
using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Somebody's face, name, build and number.</summary>
public sealed class DebugCharacterItem : Component, IUiComponent
{
    readonly PictureSlot _face = new();

    [Layout] Image characterImage = null!;
    [Layout] Text characterName = null!;
    [Layout] Text characterType = null!;
    [Layout] Text avatarMasterid = null!;

    /// <summary>Whether the figure is delivered.</summary>
    public static bool IsServerContainsBattleItem(AvatarMasterData? avatarMaster) =>
        avatarMaster != null && HalvoAssetBundleManifest.Instance.Contains($"avatar_prime_{avatarMaster.avatarFileName}{AssetBundleSuffix.Value}");

    public void Setup(DebugCharacterMasterData charaMasterData, bool isShortCategoryName)
    {
        _face.LoadInto(characterImage, _ => charaMasterData.LoadFaceAsync(characterImage.Object));
        // A character without an avatar master gets an empty type, and Math.Min then cuts at 0
        // instead of 1, which would be out of range.
        var type = charaMasterData.avatarMaster?.avatarType.ToString() ?? "";
        characterType.Value = isShortCategoryName ? type[..Math.Min(1, type.Length)] : type;
        (characterName.Value, avatarMasterid.Value) = (charaMasterData.name, charaMasterData.diplayId);
    }

    protected override void OnDestroy() => _face.Dispose();
}
