using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Somebody who can be borrowed, as a card: what he is good at, what he carries, and the player's wish.</summary>
public sealed class BattleMatchingRentalChara : BaseScript, IUiComponent
{
    static readonly Color dark = new(0.3f, 0.3f, 0.3f, 1);

    [Layout] ColorTintGroup rootColor = null!;
    [Layout] Canvas wishButtonCanvas = null!;
    [Layout] AvatarPlace avatarRoot = null!;
    [Layout] CharacterImage characterImage = null!;
    [Layout] Text characterName = null!;
    [Layout] Text job = null!;
    [Layout] Text level = null!;
    [Layout] Text description = null!;
    [Layout] PlateButton detailButton = null!;
    [Layout] PlateButton wishButton = null!;

    /// <summary>Whoever taps the helper himself wants him.</summary>
    [Layout] ButtonBase figureButton = null!;
    [Layout] SceneObject wishedEdge = null!;
    [Layout] SceneObject selectedBg = null!;
    [Layout] Text selectedText = null!;

    Action<ArenaRentalCharacterInfoData> _onClickDeckDetail = null!;
    Action<ArenaRentalCharacterInfoData> _onClickWish = null!;

    public ArenaRentalCharacterInfoData rentalChara { get; private set; } = null!;

    public void Setup(Action<ArenaRentalCharacterInfoData> onClickDeckDetail, Action<ArenaRentalCharacterInfoData> onClickWish, ArenaRentalCharacterInfoData rentalChara, int sortingOrder, int wishButtonSortingOrder)
    {
        (_onClickDeckDetail, _onClickWish, this.rentalChara) = (onClickDeckDetail, onClickWish, rentalChara);
        var (character, master) = (rentalChara.character, rentalChara.character.characterMaster!);
        characterName.Value = master.npc?.name ?? "";
        job.Value = JobData.GetName(master.jobId);
        level.Value = character.levelString;
        description.Value = rentalChara.explanation;
        characterImage.SetupPoster(master, master.GetColour());
        avatarRoot.order = sortingOrder;
        avatarRoot.Show(character);
        wishButtonCanvas.Order = wishButtonSortingOrder;
        SetSelected(null);
    }

    /// <param name="index">His place among the wishes once all are known, -1 for none; nothing while they are still chosen.</param>
    public void SetSelected(int? index)
    {
        selectedBg.Active = index >= 0;
        if (index >= 0) selectedText.Value = $"第{index + 1}希望";
        rootColor.tintColor = avatarRoot.tint = index < 0 ? dark : Color.White;
    }

    public void SetupDetailButton(bool selected) => detailButton.SetHighlighted(selected);

    public void SetupWishButton(bool selected, string text)
    {
        wishedEdge.Active = selected;
        wishButton.SetHighlighted(selected);
        wishButton.text = text;
    }

    public void ButtonSetInteractable(bool enable)
    {
        detailButton.SetInteractable(enable);
        wishButton.SetInteractable(enable);
        figureButton.SetInteractable(enable);
    }

    [Layout] void OnClickDeckDetailButton() => _onClickDeckDetail(rentalChara);

    [Layout] void OnClickWishButton() => _onClickWish(rentalChara);
}
