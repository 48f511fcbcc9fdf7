using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A new player's first card: a ghost shows the way, he carries it himself, and the arrow home keeps the deck.</summary>
public sealed partial class DeckEditController
{
    static readonly Color ghostColor = Color.White.WithAlpha(0.75f);

    /// <summary>The card lies in the deck: both arrows lead home.</summary>
    bool isLedHome;

    DeckEditSkillCardListItem? ghost;
    TutorialHand? ghostHand;
    Sequence? showing;

    static bool IsLesson => !TutorialUtil.GetIsCleared(TutorialUtil.DeckEditEnd);

    public void StartLesson()
    {
        if (!IsLesson) return;
        if (FindGift() is not { } gift)
        {
            Debug.LogWarning("熱き一撃が見つからない");
            PointHome();
            return;
        }
        TutorialUtil.SetTag(TutorialManager.TagName.Tutorial2, gift.Object);
        // The ghost shows one place, and every other one will do as well.
        TutorialUtil.SetTag(TutorialManager.TagName.Tutorial2, deckArea.Object);
        Light(deck: true, list: false);
        Say(1, () =>
        {
            Light(deck: false, list: true);
            Say(2, () =>
            {
                Light(deck: false, list: false);
                Say(3, ShowTheWay);
            });
        });
    }

    /// <summary>The player carries the card himself now.</summary>
    void PauseShowing(bool isPaused)
    {
        if (ghost == null) return;
        ghost.Object.Active = ghostHand!.Object.Active = !isPaused;
        if (isPaused) showing?.Pause();
        else
        {
            showing?.Restart();
            showing?.Resume();
        }
    }

    void ContinueTutorial()
    {
        if (!IsLesson) return;
        EndShowing();
        Light(deck: true, list: false);
        guide.EnableRaycasts();
        Say(4, PointHome);
    }

    void ShowTheWay()
    {
        if (this.IsGone() || FindGift() is not { } gift) return;
        guide.DisableRaycasts(TutorialManager.TagName.Tutorial2);
        slots[1].Tint(Color.White);
        gift.Tint(Color.White);
        ghost = SceneObject.Instantiate(draggingTemplate, dragRoot.Object);
        ghost.UpdateData(0, new SkillCardListItemParam(gift.param!, dummyRoot));
        ghost.HideUI(immediate: true);
        ghost.Tint(ghostColor);
        ghostHand = guide.ShowHand();
        ghostHand.Setup(TutorialHand.Direction.DownRight, new Vector2(40, -40), playShake: false);
        var (from, to) = (gift.animationPlace, slots[1].animationTargetTransform.Position);
        ghost.Placement.Position = from;
        showing = new Sequence().Wait(0.4).Append(ghost.Placement.MoveWorldTo(to, 1)).Wait(0.4).Loops().OnUpdate(() =>
        {
            if (!ghostHand.IsGone() && !ghost.IsGone()) ghostHand.Rect.Position = ghost.Placement.Position;
        });
    }

    void EndShowing()
    {
        showing?.Kill();
        showing = null;
        ghost?.Object.Destroy();
        ghostHand?.Object.Destroy();
        (ghost, ghostHand) = (null, null);
    }

    void PointHome()
    {
        if (this.IsGone()) return;
        generalHeader.SetHeaderGraySetActive(false);
        generalHeader.SetHeaderButtonInteractable(true);
        isLedHome = true;
        TutorialUtil.SetTag(TutorialManager.TagName.TutorialHeader, generalHeader.Object);
        TutorialUtil.SetTag(TutorialManager.TagName.TutorialHeader, generalBackButton.Object);
        guide.SpotlightShow(TutorialManager.TagName.TutorialHeader, generalHeader.headerBackButtonCenter, handDirection: TutorialHand.Direction.DownRight);
    }

    DeckEditSkillCardListItem? FindGift() => ListCards.FirstOrDefault(static card => card is { isUse: false } && card.id == MasterData.Constant.TUTORIAL_SKILL_ID);

    void Light(bool deck, bool list)
    {
        if (this.IsGone()) return;
        foreach (var slot in slots) slot.Tint(deck ? Color.White : grey);
        foreach (var card in ListCards) card.Tint(list ? Color.White : grey);
        table.RendererColor = deck ? Color.White : grey;
    }

    void Say(int situation, System.Action next) =>
        guide.character.ShowAndPlayWithHide(NpcWordsMasterData.GetDatas("tutorial_deck_edit", situationNumber: situation), null, next);
}
