using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What the gear of a character does besides its values. A tap on a piece opens its page, from which it can be enhanced.</summary>
public sealed class PassiveEffectListPopupScene : PopupSceneRoot
{
    [Layout] List<PassiveEffectListItem> places = [];

    IReadOnlyDictionary<CharaStatusController.EquipCategory, UserBattleItemData?> equipItems = null!;
    long characterId;

    public static void Open(SceneManager sceneManager, long characterId) => Open<PassiveEffectListPopupScene>(sceneManager, characterId);

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        characterId = (long)sceneParam;
    }

    protected override void Show()
    {
        equipItems = CharaStatusController.ReadEquipment(MyUserData.Instance!.GetCharacterFromId(characterId)!);
        for (var i = 0; i < places.Count; i++)
        {
            var category = (CharaStatusController.EquipCategory)(i + 1);
            places[i].Setup(OnClickEquipItem, category, equipItems[category]);
        }
    }

    protected override void OnClosed() => sceneManager.RemoveScene<PassiveEffectListPopupScene>();

    /// <summary>Gives way to the page of the piece and comes back after it.</summary>
    void OnClickEquipItem(CharaStatusController.EquipCategory category)
    {
        if (isClosing || equipItems[category] is not { } owned) return;
        var page = new BattleItemDetailPopupScene.Param { userBattleItemData = owned, onClose = Return };
        page.SetupEnhanceButton(owned, OnPopupClickEnhance);
        popupEffect.Close().Shielded().OnComplete(() => BattleItemDetailPopupScene.Open(sceneManager, page));
    }

    void Return()
    {
        if (!isClosing && !this.IsGone()) popupEffect.Open().Shielded();
    }

    void OnPopupClickEnhance(UserBattleItemData? userBattleItem)
    {
        Close();
        BattleItemDetailPopupScene.OnPopupClickEnhance(userBattleItem);
    }
}

public sealed class PassiveEffectListItem : BaseScript, IUiComponent
{
    [Layout] EquipEquipmentViewItem gear = null!;
    [Layout] List<PassiveEffectThumbnail> effects = [];
    [Layout] Text none = null!;

    public void Setup(Action<CharaStatusController.EquipCategory> onClick, CharaStatusController.EquipCategory category, UserBattleItemData? owned)
    {
        gear.SetCategory(category);
        gear.Setup(owned == null ? null : onClick, owned);
        var hasAny = false;
        for (var i = 0; i < effects.Count; i++)
        {
            effects[i].SetData(owned, i + 1);
            hasAny |= owned?.GetPassiveEffectLevelMasterId(i + 1) != null;
        }
        none.Object.Active = !hasAny;
        none.Value = owned == null ? $"{category.GetLabel()}を装備していません" : $"この{category.GetLabel()}にギア効果はありません";
    }
}
