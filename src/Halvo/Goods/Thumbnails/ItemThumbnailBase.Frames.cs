using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public partial class ItemThumbnailBase
{
    Sprite? FrameOf(BattleItemData gear)
    {
        // Accessories fit everybody.
        var size = gear.categoryType == BattleItem.CategoryType.Accessory ? 0 : gear.avatarType switch
        {
            Character.AvatarType.Girl => 1,
            Character.AvatarType.Medium => 2,
            Character.AvatarType.Large => 3,
            _ => -1,
        };
        var precious = gear.rarity >= 5 ? frameSpritesGold : gear.rarity == 4 ? frameSpritesSilver : [];
        return At(precious, size) ?? At(frameSpritesSized, size - 1) ?? frameSpriteDefault;
    }

    /// <summary>Whether a frame tells who can wear the gear.</summary>
    protected bool IsSized(Sprite? frame) => frame != null
        && (Array.IndexOf(frameSpritesSized, frame) >= 0 || Array.IndexOf(frameSpritesSilver, frame) > 0 || Array.IndexOf(frameSpritesGold, frame) > 0);

    Sprite? GroundOf(int rarity) => At(backgroundSprites, rarity - 1) ?? backgroundSpriteDefault;

    static Sprite? At(Sprite?[] sprites, int index) => index >= 0 && index < sprites.Length ? sprites[index] : null;
}
