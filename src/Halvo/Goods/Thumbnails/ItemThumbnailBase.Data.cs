/*
 * Fills a thumbnail from a product, a character or gear, choosing ground, frame, stars, level and
 * slots to suit. Pictures at hand go straight to SetImage; others go through Load, whose callback
 * places them later, so frame and level can stand before the picture does. The overloads for a
 * product and a character turn new data away while isLoadingImage is set.
 */
using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public partial class ItemThumbnailBase
{
    public ItemThumbnailBase SetData(ProductData? product)
    {
        // The call is dropped, not queued, and the earlier data stays; a caller that must replace
        // it resets first, as UsualItemThumbnail does.
        if (isLoadingImage) return this;
        Reset();
        if (product == null)
        {
            Debug.LogError("Argument ProductData is null.");
            return this;
        }
        // Also what the touch callbacks receive.
        productData = product;
        isLoadingImage = true;
        switch (product.type)
        {
            // If the gear is not found, the guard fails and the product falls to the cases below,
            // as a character does.
            case Product.Type.BattleItem when product.GetBattleItemData() is { } gear:
                ShowGear(gear, null);
                // With a maximum of 50, level 50 or more is set with true; level 49, or none at
                // all, goes the other way.
                if (product.productParameters?.level is { } level && level >= gear.GetMaxLevel()) SetLevel(level, true);
                else SetLevel(product.productParameters, false);
                break;
            case Product.Type.SkillCard:
                // Without skill data the rarity counts as 0, so ground and stars are still set.
                var rarity = product.GetSkillData()?.rarity ?? 0;
                SetThumbnailFrame(GroundOf(rarity), frameSpriteDefault);
                SetRare(rarity);
                SetLevel(product.productParameters, false);
                SetImage(product.GetThumbnail());
                break;
            case Product.Type.Character when product.GetCharacterMasterdata() is { } character:
                ShowFace(character);
                break;
            case Product.Type.UserSymbol:
                // An emblem stands alone.
                Load(token => product.LoadThumbnailAsync(Object, token), sprite =>
                {
                    // Ground and frame vanish only once there is a picture to stand alone.
                    if (sprite != null) SetColors(Color.Clear, Color.Clear);
                    SetImage(sprite);
                    // Its pictures are white, for players to colour.
                    TintImage(Const.HalvoAlert);
                });
                break;
            // Has to stay below the types with their own handling, or it would catch those that
            // load asynchronously first.
            case var _ when product.IsLoadAsync():
                Load(token => product.LoadThumbnailAsync(Object, token), SetImage);
                break;
            default:
                SetImage(product.GetThumbnail());
                break;
        }
        return this;
    }

    /// <summary>The face of a character.</summary>
    public ItemThumbnailBase SetData(CharacterMasterData character)
    {
        if (isLoadingImage) return this;
        Reset();
        isLoadingImage = true;
        ShowFace(character);
        return this;
    }

    /// <summary>Gear that the player owns, with its level and slots.</summary>
    public ItemThumbnailBase SetData(UserBattleItemData owned, Action? callback = null)
    {
        var gear = owned.battleItemData!;
        productData = gear.productData;
        ShowGear(gear, callback);
        SetLevel(owned.level, owned.IsMaxLevel());
        passiveEffectRoot.Active = true;
        // Slots count from 0 here but from 1 in the owned data: slot 0 asks for number 1, slot 2
        // for number 3.
        for (var slot = 0; slot < 3; slot++) SetupSlot(slot, owned.GetPassiveEffectLevelMasterId(slot + 1));
        return this;
    }

    /// <summary>Gear as such: without a level, and on wish with the slots that it has.</summary>
    public ItemThumbnailBase SetData(BattleItemData gear, bool isDisplayPassiveSlot)
    {
        SetData(gear.productData);
        // Must follow SetData, which sets a level for gear.
        SetLevelHidden();
        passiveEffectRoot.Active = isDisplayPassiveSlot;
        // With passiveEffectSlotNum 2, slots 0 and 1 get 0 and show as open, while slot 2 gets
        // null and is hidden.
        if (isDisplayPassiveSlot)
            for (var slot = 0; slot < 3; slot++) SetupSlot(slot, slot < gear.passiveEffectSlotNum ? 0 : null);
        return this;
    }

    void ShowFace(CharacterMasterData character)
    {
        isFilled = true;
        Load(_ => character.LoadFaceAsync(Object), SetImage);
    }

    /// <summary>
    /// The callback runs only if a picture arrives; a missing one is logged instead.
    /// </summary>
    void ShowGear(BattleItemData gear, Action? callback)
    {
        Load(token => gear.LoadThumbnailAsync(Object, token), sprite =>
        {
            SetImage(sprite);
            if (sprite != null) callback?.Invoke();
            else Debug.LogWarning($"BattleItemImage Not Found: id:{gear.id}\nname{gear.name}\n");
        });
        SetThumbnailFrame(GroundOf(gear.rarity), FrameOf(gear));
        SetRare(gear.rarity);
    }

    /// <param name="slot">From 0.</param>
    /// <param name="levelId">Null for a slot that the gear has not, 0 for an open one without an effect.</param>
    void SetupSlot(int slot, int? levelId)
    {
        Sprite? mark = null;
        // An open slot takes the first sprite, or keeps its present picture if there are no
        // sprites.
        if (levelId == 0) mark = slotColorSprites.Length > 0 ? slotColorSprites[0] : null;
        else if (levelId is { } id)
        {
            var level = PassiveEffectLevelMasterData.Get(id);
            // The effect's backgroundColor is an index into slotColorSprites, so the sprites must
            // stand in the order of its values. If level or effect is missing, the slot is still
            // shown, with the picture it had.
            if (level != null && PassiveEffectMasterData.Get(level.passiveEffectMasterId) is { } effect) mark = slotColorSprites[(int)effect.backgroundColor];
            else Debug.LogError($"存在しないpassiveEffectLevelMasterId:{level?.passiveEffectMasterId ?? id}が使用されています");
        }
        PutSlot(slot, levelId != null, mark);
    }

    /// <summary>A null mark leaves the present one.</summary>
    protected abstract void PutSlot(int slot, bool isShown, Sprite? mark);
}
