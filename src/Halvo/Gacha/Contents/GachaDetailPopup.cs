using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Everything that a gacha can give, as it looks, from the rarest down. A tap explains it.</summary>
public sealed class GachaDetailPopup : PopupCustomContentBase<GeneralPopup>
{
    /// <summary>The popup is as high as the screen; so much lower, its title stays on it.</summary>
    const float Lowered = -10;

    [Layout] ScrollView scrollRect = null!;
    [Layout] GachaDetailRarity rarityTemplate = null!;
    [Layout] GachaDetailGrid cardGridTemplate = null!;
    [Layout] GachaDetailGrid battleItemGridTemplate = null!;

    GachaData _param = null!;

    public static void Open(GachaDetailPopup template, GachaData gacha) =>
        Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle(gacha.name)
            .SetCustomContent(template, gacha)
            .SetSize(new(973, 594)).SetOffsetY(Lowered)
            .SetButtonSetting(GeneralPopupButtonSetting.OnlyTopRightClose)
            .Open()
            .SetRemoveAfterSceneRootPopup(true);

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (GachaData)sceneParam;
    }

    public override void InitAsync(Action<bool> onComplete)
    {
        var wait = new ShieldObject(ShieldObject.Type.Loading);
        var service = Services.Get<GachaService>();
        if (_param.contentType == Gacha.ContentType.BattleItem) service.BattleItemContentList(_param.id).OnCompleted(answer => Show(answer, () => SetupItems(answer.Result)));
        else if (_param.contentType == Gacha.ContentType.SkillCard) service.SkillCardContentList(_param.id).OnCompleted(answer => Show(answer, () => SetupCards(answer.Result)));
        else
        {
            wait.Dispose();
            Debug.LogError("undefined gacha content type");
            onComplete(false);
        }

        void Show(Operation answer, Action setup)
        {
            wait.Dispose();
            if (answer.Success && !this.IsGone()) setup();
            onComplete(answer.Success);
        }
    }

    public override void OnOpen() => scrollRect.VerticalPosition = 1;

    public override void OnWillHide() => scrollRect.Enabled = false;

    public override void OnDidShow() => scrollRect.Enabled = true;

    void SetupCards(GachaSkillCardContentListResponse response)
    {
        foreach (var card in response.gachaSkillCards.Where(card => card.skillMasterData == null)) Debug.LogError($"undefined skill id ={card.skillId}");
        Setup(cardGridTemplate, response.gachaSkillCards.Where(card => card.skillMasterData != null), card => card.skillMasterData!.rarity);
    }

    void SetupItems(GachaBattleItemContentListResponse response)
    {
        foreach (var item in response.gachaBattleItems.Where(item => item.battleItemMasterData == null)) Debug.LogError($"undefined battleitem id ={item.battleItemId}");
        Setup(battleItemGridTemplate, response.gachaBattleItems.Select(item => item.battleItemMasterData).OfType<BattleItemData>(), gear => gear.rarity);
    }

    void Setup<T>(GachaDetailGrid template, IEnumerable<T> contents, Func<T, int> rarityOf) where T : class
    {
        foreach (var group in contents.GroupBy(rarityOf).OrderByDescending(group => group.Key))
        {
            SceneObject.Instantiate(rarityTemplate, scrollRect.Content!.Object).Setup(group.Key);
            SceneObject.Instantiate(template, scrollRect.Content.Object).Setup([.. group]);
        }
    }
}
