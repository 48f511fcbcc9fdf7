using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What the gear of a character does besides its values.</summary>
public sealed class PassiveEffectListPopupScene : PopupSceneRoot
{
    [Layout] List<PassiveEffectListItem> places = [];

    long characterId;

    public static void Open(SceneManager sceneManager, long characterId) => Open<PassiveEffectListPopupScene>(sceneManager, characterId);

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        characterId = (long)sceneParam;
    }

    protected override void Show()
    {
        var worn = CharaStatusController.ReadEquipment(MyUserData.Instance!.GetCharacterFromId(characterId)!);
        for (var i = 0; i < places.Count; i++) places[i].Setup((CharaStatusController.EquipCategory)(i + 1), worn[(CharaStatusController.EquipCategory)(i + 1)]);
    }

    protected override void OnClosed() => sceneManager.RemoveScene<PassiveEffectListPopupScene>();
}

public sealed class PassiveEffectListItem : BaseScript, IUiComponent
{
    [Layout] EquipEquipmentViewItem gear = null!;
    [Layout] List<PassiveEffectThumbnail> effects = [];
    [Layout] Text none = null!;

    public void Setup(CharaStatusController.EquipCategory category, UserBattleItemData? owned)
    {
        gear.SetCategory(category);
        gear.Setup(null, owned);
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
