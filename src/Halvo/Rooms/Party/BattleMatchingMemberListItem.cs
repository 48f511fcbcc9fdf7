using System.Globalization;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A character with all that counts in a fight, and his number once he has been chosen.</summary>
public sealed class BattleMatchingMemberListItem : ResizableScrollListItem<BattleMatchingMemberListData>
{
    const float DefaultX = 101;
    const float PickedX = 61;

    [Layout] UiRect root = null!;
    [Layout] ButtonBase rootButton = null!;
    [Layout] Image ground = null!;
    [Layout] Image pane = null!;
    [Layout] Sprite? groundPlain = null;
    [Layout] Sprite? groundPicked = null;
    [Layout] CharacterImage charaImage = null!;
    [Layout] Text nameAndJob = null!;
    [Layout] Text level = null!;
    [Layout] StarRow limitbreakStars = null!;
    [Layout] Text hp = null!;
    [Layout] Text power = null!;
    [Layout] Text technique = null!;
    [Layout] Text defence = null!;
    [Layout] SceneObject charaSkill = null!;
    [Layout] HalvoSkillCardBase cardTemplate = null!;
    [Layout] SceneObject favorite = null!;
    [Layout] UiRect pickedNumberRoot = null!;
    [Layout] Image pickedNumber = null!;
    [Layout] Sprite[] pickedNumberSprites = [];
    [Layout] SceneObject pickedPlate = null!;
    [Layout] Text pickedName = null!;
    [Layout] SceneObject disableAlertRoot = null!;
    [Layout] Text disableAlertText = null!;

    HalvoSkillCardBase? _card;

    BattleMatchingMemberChangeOverlayScene Overlay => sceneManager.GetScene<BattleMatchingMemberChangeOverlayScene>()!;

    public override Vector2 OnUpdateSize() => new(1110, 232);

    public void PlayPick(bool isPicked)
    {
        root.MoveXTo(isPicked ? PickedX : DefaultX, 0.2);
        if (!isPicked) return;
        pickedNumberRoot.LocalScale = Vector3.Zero;
        new Sequence().Append(pickedNumberRoot.ScaleTo(1.2f, 0.11)).Append(pickedNumberRoot.ScaleTo(1, 0.05));
    }

    [Layout] void OnClickItem() => Overlay.PickItem(this);

    protected internal override void OnDidUpdateData()
    {
        if (data is not { } shown) return;
        var (character, master) = (shown.chara, shown.chara.characterMaster!);
        nameAndJob.Value = $"{master.npc?.name}：{JobData.GetName(master.jobId)}";
        charaImage.Setup(master);
        pane.Color = master.GetColour();
        level.Value = character.level.ToString(CultureInfo.InvariantCulture);
        limitbreakStars.number = character.limitBreakLevel;
        (hp.Value, power.Value, technique.Value, defence.Value) = (Format(character.hp), Format(character.power), Format(character.technique), Format(character.defense));
        favorite.Active = character.isFavorite;
        ShowCard(character);
        if (!Tweens.IsActive(root)) root.X = shown.pickIndex > 0 ? PickedX : DefaultX;
        ShowPick(shown.pickIndex);
        var reason = MyUserData.DeckLegalCheck(character) == null ? "スキルデッキ未編成"
            : shown.pickIndex == 0 && Overlay.pickedJobs.Contains(master.jobId) ? $"既に{JobData.GetName(master.jobId)}が選択されています" : null;
        disableAlertRoot.Active = reason != null;
        disableAlertText.Value = reason ?? "";
        rootButton.SetInteractable(reason == null);
    }

    static string Format(int value) => value.ToString("#,0", CultureInfo.InvariantCulture);

    /// <summary>The one that only he has.</summary>
    void ShowCard(CharacterLargeData character)
    {
        var deck = MyUserData.Instance!.GetSkillDeckByCharacterId(character.id);
        deck.Sort(MyUserData.SortDeckCards);
        var own = deck.FirstOrDefault(static card => card.skillMasterData?.usableType == Skill.UsableType.Character);
        charaSkill.Active = own != null;
        if (own?.skillMasterData is not { } skill) return;
        _card ??= SceneObject.Instantiate(cardTemplate, charaSkill);
        _card.UpdateLayout(skill, rarityStarVisible: true);
        _card.UpdateSkillValue(own.skillValueType, own.GetSkillValueForDisplay(own.equippedCharacterId));
    }

    void ShowPick(int pickIndex)
    {
        ground.Sprite = pickIndex > 0 ? groundPicked : groundPlain;
        pickedNumberRoot.Object.Active = pickedPlate.Active = pickIndex > 0;
        if (pickIndex == 0) return;
        pickedNumber.Sprite = pickedNumberSprites[pickIndex - 1];
        (pickedName.Value, var isLoud) = PartyRole.Of(Overlay.key, pickIndex);
        pickedName.Color = isLoud ? Const.HalvoKeywordOrange : Const.HalvoWhite;
    }
}
