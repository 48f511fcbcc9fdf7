/*
 * Shows one piece of gear as its Param describes it. Open hands the Param to the scene,
 * InitWithParam readies buttons and effect thumbnails, and Show chooses ShowOwned for a piece of
 * the player or ShowMaster for a mere kind. Both fill the head, the values, the level and the
 * effects, and end with ShowText, which sizes the body by what is then active. Close switches the
 * buttons off first; OnClosed runs the caller's callback and then removes the scene.
 */
using System.Collections.Generic;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Shows a piece of gear: one that the player owns, or one that he may get.</summary>
public sealed partial class BattleItemDetailPopupScene : PopupSceneRoot
{
    const int LabelSize = 24;
    const int LongLabelSize = 22;
    /// <summary>
    /// The name gets 589 beside the mark of the wearer and 589 + 193 = 782 without it.
    /// </summary>
    const int _nameHeaderWidth = 589;
    const int _equipHeaderWidth = 193;
    const int _namePosition = -64;
    const int NameMargin = 128;

    [Layout] UiRect nameRoot = null!;
    [Layout("name")] AutoNarrowText nameText = null!;
    [Layout] Text level = null!;
    [Layout] Image levelMaxImage = null!;

    /// <summary>Who wears it.</summary>
    [Layout] SceneObject equippedRoot = null!;

    [Layout] SceneObject characterThumbnailRoot = null!;
    [Layout] UserBattleItemDetail detail = null!;
    [Layout] SceneObject gaugeRoot = null!;
    [Layout] BattleItemExpGauge gauge = null!;
    [Layout] Text explanation = null!;
    [Layout] LayoutElement explanationLayout = null!;
    [Layout] StarRow rarityDigit = null!;
    [Layout] List<PassiveEffectThumbnail> passiveEffects = [];
    [Layout] GenericButton leftButton = null!;
    [Layout] GenericButton rightButton = null!;
    [Layout] UiRect root = null!;
    [Layout] UiRect explanationRoot = null!;

    /// <summary>
    /// Made when first needed, then kept and given new data.
    /// </summary>
    CharacterThumbnail? characterThumbnail;
    Param param = null!;

    public static void Open(SceneManager sceneManager, Param param)
    {
        // The Param itself is changed here, so each opening should get a new one; otherwise the
        // callback would pass through Make again.
        param.onClose = PopupRoom.Make(param.onClose);
        Open<BattleItemDetailPopupScene>(sceneManager, param);
    }

    /// <summary>What the button for enhancing does, unless the caller has something else in mind.</summary>
    public static void OnPopupClickEnhance(UserBattleItemData? userBattleItem)
    {
        var locator = ServiceLocator.Current;
        var scenes = locator.GetInstance<SceneManager>();
        var (back, header) = (locator.GetInstance<GeneralBackButton>(), locator.GetInstance<GeneralHeader>());
        // Taken before the popup closes and the next scene comes, so that the callback below can
        // bring back header and back button as they are now.
        var (backSetting, headerSetting) = (back.GetSetting(), header.GetSetting());
        // AddScene gets the Dispose of this shield, so the shield lasts until the loading of the
        // scene calls it.
        var loading = new ShieldObject(ShieldObject.Type.Clear);
        // Does nothing when the popup is not the active scene, so the method also works when
        // called from elsewhere.
        scenes.GetActiveScene<BattleItemDetailPopupScene>()?.Close();
        scenes.AddScene<EquipItemEnhanceScene>(loading.Dispose, new EquipItemEnhanceScene.Param(userBattleItem!, () =>
        {
            back.ResumeSetting(backSetting);
            header.ResumeSetting(headerSetting);
        }));
    }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = (Param)sceneParam;
        Prepare(leftButton, param.onClickLeft, param.leftInteractable, param.leftLabel, param.leftFontSize);
        Prepare(rightButton, param.onClickRight, param.rightInteractable, param.rightLabel, param.rightFontSize);
        foreach (var effect in passiveEffects)
        {
            effect.SetClickable(true);
            effect.SetWidth(128);
        }
    }

    /// <summary>
    /// For gear that is not owned the handler gets null.
    /// </summary>
    [Layout] public void OnClickLeft() => param.onClickLeft?.Invoke(param.userBattleItemData);

    [Layout] public void OnClickRight() => param.onClickRight?.Invoke(param.userBattleItemData);

    public override void Close()
    {
        // Goes before the closing itself, so that the buttons are already off while the popup goes
        // away. Prepare turns them on again.
        leftButton.Enabled = rightButton.Enabled = false;
        base.Close();
    }

    /// <param name="characterId">0 for gear that nobody wears.</param>
    public void UpdateCharacterThumbnail(long? characterId)
    {
        // Only null hides the thumbnail's root. With 0 it stays active, and whether a wearer is
        // shown depends on equippedRoot, which ShowHead sets.
        characterThumbnailRoot.Active = characterId != null;
        if (characterId is not { } id) return;
        characterThumbnail ??= CharacterThumbnail.CreateSmallThumbnail(characterThumbnailRoot);
        characterThumbnail.SetData(MyUserData.Instance?.GetCharacterFromId(id));
    }

    protected override void Show()
    {
        // One of the two must be set; if both are, the owned piece wins.
        if (param.userBattleItemData is { } owned) ShowOwned(owned, owned.battleItemData!);
        else ShowMaster(param.battleItemData!);
    }

    protected override void OnClosed()
    {
        // The callback comes before the removal, so the scene is still registered while it runs.
        Guard.Run(() => param.onClose?.Invoke());
        sceneManager.RemoveScene<BattleItemDetailPopupScene>();
    }

    /// <summary>
    /// A button without a handler is hidden; one with a handler that is not interactable stays in
    /// sight.
    /// </summary>
    static void Prepare(GenericButton button, Param.OnClickEvent? onClick, bool isInteractable, string label, int fontSize)
    {
        button.Enabled = true;
        button.SetInteractable(isInteractable);
        button.Object.Active = onClick != null;
        button.text = label;
        button.fontSize = fontSize;
    }

    void ShowOwned(UserBattleItemData owned, BattleItemData gear)
    {
        ShowHead(owned.IsEquipped());
        UpdateCharacterThumbnail(owned.equippedCharacterId);
        detail.SetCategory(gear.categoryType);
        detail.Setup(owned, null);
        var isMax = owned.IsMaxLevel();
        // Null stands for the highest level, which shows a picture in place of the number.
        ShowLevel(isMax ? null : owned.level);
        gaugeRoot.Active = true;
        if (isMax) gauge.SetMaxLevel();
        else
        {
            // Experience is counted from the very beginning, the gauge from the present level. If
            // level 3 begins at 300 and level 4 at 500, then 380 points show as 80/200. At the
            // highest level there is no next step, hence the other branch.
            var reached = gear.GetExperiencePointsNeededAtLevel(owned.level);
            gauge.SetValue(owned.levelExperiencePoint - reached, gear.GetExperiencePointsNeededAtLevel(owned.level + 1) - reached);
        }
        // The slots of gear count from 1, the list from 0.
        for (var i = 0; i < passiveEffects.Count; i++) passiveEffects[i].SetData(owned, i + 1);
        // A third slot with nothing in it does not count, so the body gets lower than for a kind
        // with three slots in ShowMaster.
        ShowText(gear, hasThirdEffect: gear.passiveEffectSlotNum > 2 && owned.GetPassiveEffectLevelMasterId(3) != null);
    }

    void ShowMaster(BattleItemData gear)
    {
        ShowHead(isEquipped: false);
        detail.SetCategory(gear.categoryType);
        detail.Setup(gear);
        // Gear that cannot rise above level 1 is at its highest level from the start and gets that
        // picture; other gear shows level 1.
        ShowLevel(gear.GetMaxLevel() > 1 ? 1 : null);
        gaugeRoot.Active = false;
        foreach (var effect in passiveEffects) effect.SetData();
        ShowText(gear, hasThirdEffect: gear.passiveEffectSlotNum > 2);
    }

    void ShowHead(bool isEquipped)
    {
        equippedRoot.Active = isEquipped;
        nameRoot.Width = isEquipped ? _nameHeaderWidth : _nameHeaderWidth + _equipHeaderWidth;
        nameText.Rect.X = _namePosition;
        // Leaves 461 for the name beside the wearer and 654 without; it has to follow the setting
        // of the width.
        nameText.SetMaxLength(nameRoot.Width - NameMargin);
    }

    void ShowLevel(int? shown)
    {
        level.Value = shown is { } number ? "Lv." + number : "";
        levelMaxImage.Object.Active = shown == null;
    }
}
