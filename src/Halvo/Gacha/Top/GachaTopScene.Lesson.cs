using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The first draw of a new player: everything is grey but the way to it.</summary>
public sealed partial class GachaTopScene
{
    static readonly Color Grey = Color.Parse("#7C7C86");

    void StartFirstDraw()
    {
        generalHeader.SetHeaderButtonInteractable(false);
        eventBannerController.Object.GetOrAdd<ColorTintGroup>().tintColor = Grey;
        ShutButtons();
        skillCardGachaButton.SetInteractable(false);
        gearGachaButton.SetInteractable(false);
        ShowTop(isInTutorial: true, () =>
        {
            generalBackButton.HideImmediately();
            tutorialShields.Active = true;
            speaking = serifArrowCenter;
            serifArrowCenter.SetSerif(NpcWordsMasterData.GetDatas("tutorial_gacha_top"), () =>
            {
                tutorialShields.Active = false;
                skillCardGachaButton.SetInteractable(true);
                TutorialUtil.SetTag(TutorialManager.TagName.Tutorial1, buttonsShowHides[0].Object);
                guide.SpotlightShow(TutorialManager.TagName.Tutorial1, buttonsShowHides[0].Rect, handDirection: TutorialHand.Direction.DownRight, handOffset: new(50, -40));
            }, onCompleteAllNeedClick: true);
            serifArrowCenter.Show().OnComplete(() => serifArrowCenter.Play(characterImage, _npcId));
        });
    }

    /// <summary>It lies over the balloon: a tap anywhere goes on.</summary>
    [Layout] void OnClickTutorialShield() => speaking?.OnClick();

    SerifBalloon? speaking;

    void EndPointing()
    {
        tutorialShields.Active = false;
        guide.SpotlightHide();
    }

    void StartFirstList()
    {
        generalBackButton.HideImmediately();
        ShutButtons();
        lotAlone.button.SetInteractable(true);
        // Until she has finished, every tap is for her.
        lotAlone.button.SetTintColor(Grey);
        serifArrowCenter.ClearCallbacks();
        speaking = serifArrowLeft;
        tutorialShields.Active = true;
        serifArrowLeft.SetSerif(NpcWordsMasterData.GetDatas("tutorial_gacha_list"), () =>
        {
            tutorialShields.Active = false;
            lotAlone.button.SetTintColor(Color.White);
            var hand = guide.spothand;
            hand.Object.Active = true;
            hand.Rect.Position = lotAlone.Rect.Position;
            hand.Setup(TutorialHand.Direction.UpRight, new(80, 24), playShake: true);
        }, onCompleteAllNeedClick: true);
        serifArrowLeft.Show().OnComplete(() => serifArrowLeft.Play(characterImage, _npcId));
    }

    /// <summary>The cards are drawn and wait to be put into the deck.</summary>
    void StartAfterFirstDraw()
    {
        ShutButtons();
        gearGachaButton.SetInteractable(false);
        ShowTop(isInTutorial: true, generalBackButton.HideImmediately);
    }

    void ShutButtons()
    {
        background.Color = Grey;
        foreach (var button in gachaButtons) button.SetInteractable(false);
        HideGachaPlayAndLinkButton();
    }
}
