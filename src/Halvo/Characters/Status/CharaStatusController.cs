using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The character on his stage. The lists of gear and of looks take the stage's place while something is changed.</summary>
public sealed class CharaStatusController : BaseScript
{
    static readonly Vector2 panelOutPosition = new(1400, 0);

    [Inject] GeneralPopupManager generalPopupManager = null!;
    [Layout] UiRect statusPanel = null!;
    [Layout] UiRect listPanel = null!;
    [Layout] CanvasGroup lights = null!;
    [Layout] EquipEquipmentView equipmentView = null!;
    [Layout] CharaAbilityView abilityView = null!;
    [Layout] Image costGauge = null!;
    [Layout] Text avatarType = null!;
    [Layout] HeroFigure figure = null!;
    [Layout] UiRect lookPanel = null!;
    [Layout] VisualEquipController visualEquipController = null!;
    [Layout] PlateButton lookButton = null!;
    [Layout] EquipListController listController = null!;
    [Layout] StatusLesson lesson = null!;

    Dictionary<EquipCategory, UserBattleItemData?>? equipment;
    UiRect shown = null!;

    public enum EquipCategory { Glove = 1, Tops = 2, Bottoms = 3, Shoes = 4, Accessory1 = 5, Accessory2 = 6, Accessory3 = 7 }

    public CharaTopScene charaTopScene => sceneManager.GetActiveScene<CharaTopScene>()!;

    public CharacterLargeData character => charaTopScene.character!;

    /// <summary>What is worn in each place. Two copies of one accessory are two pieces.</summary>
    public IReadOnlyDictionary<EquipCategory, UserBattleItemData?> equipItems => equipment ??= ReadEquipment(character);

    public static Dictionary<EquipCategory, UserBattleItemData?> ReadEquipment(CharacterLargeData character)
    {
        var worn = MyUserData.Instance!.userBattleItems.FindAll(item => item.equippedCharacterId == character.id);
        var gear = character.equippedBattleItem;
        return new()
        {
            [EquipCategory.Glove] = Take(gear?.glove),
            [EquipCategory.Tops] = Take(gear?.tops),
            [EquipCategory.Bottoms] = Take(gear?.bottoms),
            [EquipCategory.Shoes] = Take(gear?.shoes),
            [EquipCategory.Accessory1] = Take(gear?.accessory1),
            [EquipCategory.Accessory2] = Take(gear?.accessory2),
            [EquipCategory.Accessory3] = Take(gear?.accessory3),
        };

        UserBattleItemData? Take(int? id)
        {
            var found = worn.Find(item => item.battleItemId == id);
            if (found != null) worn.Remove(found);
            return found;
        }
    }

    public void OnStartScene()
    {
        shown = statusPanel;
        statusPanel.AnchoredPosition = listPanel.AnchoredPosition = lookPanel.AnchoredPosition = panelOutPosition;
        lights.Alpha = 0;
        ShowCharacter();
        abilityView.Setup(character);
        figure.Dress(character);
        new Sequence().Append(charaTopScene.OnShowChildScene()).Append(PanelDisplay(statusPanel, true)).Join(lights.FadeTo(1, CharaTopScene.animationDuration)).Shielded().OnComplete(lesson.Begin);
    }

    public void OnClickEquipItem(EquipCategory category)
    {
        listController.Setup(category, equipItems[category]);
        Change(listPanel);
    }

    [Layout]
    public void OnClickEquippedVisualBattleItem()
    {
        visualEquipController.Setup();
        Change(lookPanel);
    }

    [Layout] public void OnClickPassiveEffectList() => PassiveEffectListPopupScene.Open(sceneManager, character.id);

    [Layout]
    public void OnClickRecommend()
    {
        var held = new ShieldObject(ShieldObject.Type.Clear);
        var choice = new GearRecommendation(MyUserData.Instance!, character);
        Services.Get<CharacterService>().BattleItemRecommendEquip(character.id, choice.Ids).OnCompleted(call =>
        {
            held.Dispose();
            if (call.Success && !this.IsGone()) OnCompleteRecommend();
        });
    }

    public void UpdateEnhancedBattleItem()
    {
        ShowCharacter();
        if (shown == listPanel) listController.UpdateEnhancedBattleItem();
        else abilityView.SetupWithAnimation(character);
    }

    public void OnClickBackButton() => AskBeforeLeaving(shown == listPanel ? SlideOutList : shown == lookPanel ? SlideOutVisualEquip : BackToCharaTopScene);

    /// <summary>What was chosen but not put on is lost: that is asked first.</summary>
    public void AskBeforeLeaving(Action leave)
    {
        if (shown == listPanel && listController.isDirty) Ask("装備が変更されています。", "移動する", leave);
        else if (shown == lookPanel && visualEquipController is { isDirty: true, isChanged: false }) Ask("見た目装備が変更されています。", "OK", leave);
        else leave();
    }

    static Tween PanelDisplay(UiRect panel, bool isShow) => panel.MoveTo(isShow ? Vector2.Zero : panelOutPosition, CharaTopScene.animationDuration);

    Sequence Change(UiRect to)
    {
        var from = shown;
        shown = to;
        return new Sequence().Append(PanelDisplay(from, false)).Join(lights.FadeTo(to == statusPanel ? 1 : 0, CharaTopScene.animationDuration)).Append(PanelDisplay(to, true)).Shielded();
    }

    void Ask(string what, string ok, Action leave)
    {
        var isOk = false;
        generalPopupManager.Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle("確認").SetMessage(what + "\nこのまま移動すると変更が破棄されます。\n本当に移動しますか?")
            .SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel).SetOkButtonText(ok)
            .OnClickOkButton(() => isOk = true)
            .OnClose(() =>
            {
                if (isOk) leave();
            })
            .Open();
    }

    void ShowCharacter()
    {
        equipment = null;
        var hero = character;
        charaTopScene.sideBar.Setup(hero, SideBarCharaAbilityView.DisplayType.WithLimitBreak);
        equipmentView.Setup(OnClickEquipItem, equipItems);
        costGauge.FillTo(Math.Min(1, (float)hero.equippedCost / Math.Max(1, hero.maxEquipCost)), 0.5);
        costGauge.Color = hero.equippedCost >= 0.95f * hero.maxEquipCost ? Const.HalvoAlert : Color.White;
        avatarType.Value = hero.avatarMaster!.avatarType.GetShortString();
        lookButton.plate = hero.isUseVisualEquip ? "yellow_medium" : "violet_medium";
        lookButton.SetInteractable(hero.characterMaster!.canChangeVisuals?.Exists(static slot => slot.canChange) == true);
    }

    void SlideOutList()
    {
        var isChanged = listController.isChanged;
        if (isChanged)
        {
            ShowCharacter();
            figure.Dress(character);
        }
        Change(statusPanel).OnComplete(() =>
        {
            listController.ClearList();
            sceneManager.GetActiveScene<CharaStatusScene>()?.ShowHeader(nameof(CharaStatusScene));
            abilityView.SetupWithAnimation(character);
            if (isChanged) figure.PlayEquipped();
        });
    }

    void SlideOutVisualEquip()
    {
        if (visualEquipController.isChanged)
        {
            ShowCharacter();
            figure.Dress(character);
        }
        Change(statusPanel).OnComplete(() =>
        {
            visualEquipController.Leave();
            sceneManager.GetActiveScene<CharaStatusScene>()?.ShowHeader(nameof(CharaStatusScene));
        });
    }

    void OnCompleteRecommend()
    {
        SoundData.Play(SoundData.SkillGearItemSe.DeckCardOn);
        ShowCharacter();
        abilityView.SetupWithAnimation(character);
        figure.Dress(character, figure.PlayEquipped);
        StartRoutine(CoFlashEquip([.. equipmentView.Places.Where(place => equipItems[place.categoryType] != null)]));
    }

    static IEnumerator CoFlashEquip(IReadOnlyList<EquipEquipmentViewItem> places)
    {
        foreach (var place in places)
        {
            place.Flash();
            yield return new WaitSeconds(Const.spf);
        }
    }

    /// <summary>The title may come before the list.</summary>
    void BackToCharaTopScene() =>
        new Sequence().Append(PanelDisplay(statusPanel, false)).Join(lights.FadeTo(0, CharaTopScene.animationDuration)).Shielded().OnEnd(() =>
            sceneManager.GetActiveScene<CharaTopScene>()?.OnCloseChildScene(() => sceneManager.RemoveScene<CharaStatusScene>(), CharaTopList.Mode.Status).Shielded());
}
