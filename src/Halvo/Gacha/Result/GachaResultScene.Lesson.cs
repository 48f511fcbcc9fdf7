/*
 * Decides what follows once the shelf has appeared. Play in the other half of the class calls
 * OnAppeared at the end of its sequence. Depending on the tutorial progress, that either brings up
 * the buttons or starts the guide, which dims all but one skill and then points to the header.
 */
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What comes when everything is on the shelf: the buttons, or for a new player a word about his first card.</summary>
public sealed partial class GachaResultScene
{
    static readonly Color Grey = Color.Parse("#7C7C86");

    void OnAppeared()
    {
        if (TutorialUtil.GetIsCleared(TutorialUtil.DeckEditMoveEnd))
        {
            generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
            buttonsRoot.Active = true;
            // Relies on Setup having stored the result before Play.
            ShowEquipButton(_result!.gachaData.contentType);
            return;
        }
        guide.character.ShowAndPlayWithHide(NpcWordsMasterData.GetDatas("tutorial_gacha_result"), ShowOnlyGift, () =>
        {
            TutorialUtil.Clear(TutorialUtil.GachaResult);
            generalHeader.ShowImmediately();
            generalHeader.SetHeaderGraySetActive(false);
            generalHeader.SetHeaderButtonInteractable(true);
            // The tag has to be on the header before the spotlight below is told to use it.
            TutorialUtil.SetTag(TutorialManager.TagName.TutorialHeader, generalHeader.Object);
            guide.SpotlightShow(TutorialManager.TagName.TutorialHeader, generalHeader.headerBackButtonCenter, handDirection: TutorialHand.Direction.DownRight);
        });
    }

    void ShowOnlyGift()
    {
        background.Color = Grey;
        foreach (var group in colors) group.tintColor = Grey;
        foreach (var card in ShownCards)
        {
            // Compared by skill id, so a second copy of the same skill is lit too; a card without
            // data counts as not the gift.
            var isGift = card.cardData?.skillId == MasterData.Constant.TUTORIAL_SKILL_ID;
            card.SetInteractable(isGift);
            card.SetSpokenOf(isGift, Grey);
        }
    }
}
