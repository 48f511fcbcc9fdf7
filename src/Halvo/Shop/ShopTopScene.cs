/*
 * Opens the shop: the keeper appears, two doors slide in, he speaks, and then the campaign label
 * may show. StartScene takes this path, or a guided one at the first visit, where callbacks lead
 * from door to door. Enter is the way out through a door, and the back button follows the param.
 * Both paths lean on ShopCommonScene, which owns the keeper. isGreeted tells whether the label may
 * already be shown.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The keeper leans over his counter, two doors lead on.</summary>
public sealed class ShopTopScene : SceneRoot, ILinkTarget, IFollowsClock
{
    /// <summary>Where he stands at every later visit, beside his doors.</summary>
    const float KeeperX = 75;

    [Layout] List<ShowHideTween> buttonsShowHides = [];
    [Layout] SceneObject stoneCampaignLabel = null!;

    Param param = new(false, "");
    ShopCommonScene commonScene = null!;
    bool isGreeted;

    static readonly Vector2 Shape = new(1, 0.5f);

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        // Anything but a Param keeps the default from Init, which therefore has to run first.
        param = sceneParam as Param ?? param;
    }

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        commonScene = sceneManager.GetScene<ShopCommonScene>()!;
        commonScene.MoveCharacterToMiddle();
        // The guided visit has its own ending with greeting and label, so the usual opening is
        // skipped.
        if (MyUserData.IsPlayFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Shop))
        {
            PlayFirstTimeTutorial();
            return;
        }
        // A newcomer sees him appear; someone who comes back finds him standing.
        if (!param.isBack) commonScene.characterShowHide.HideImmediately();
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        // The label waits until he begins to speak. The shield goes when this sequence ends;
        // PlaySerif brings its own.
        new Sequence().Wait(0.2).Append(commonScene.characterShowHide.Show()).Wait(0.5).Join(ShowButtons())
            .OnComplete(() => commonScene.PlaySerif().OnComplete(ShowCampaign)).OnEnd(wait.Dispose);
        CheckChangingDate();
    }

    /// <summary>A link leads here, and the back button to where it was.</summary>
    public static object ReadLink(string? text, object? from) => new Param(true, HalvoSceneChanger.From);

    protected override void Init()
    {
        base.Init();
        param = new Param(false, "");
        generalHeader.Setup(nameof(ShopTopScene), GeneralHeader.DisplayType.Description)
            .ShowHeaderIcon(GeneralHeader.HeaderIconType.Shop).ShowHeaderTitle(MyPageMapScene.GetAreaName(MyPageMapScene.Area.L_Shop)).ShowImmediately();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
        isGreeted = stoneCampaignLabel.Active = false;
    }

    public bool FollowClock(DateTime now)
    {
        // Before the greeting the label stays away, even if the clock calls; afterwards it is
        // checked again, since a notice can begin or end while the screen is open.
        if (isGreeted) ShowCampaign();
        return true;
    }

    void ShowCampaign()
    {
        isGreeted = true;
        stoneCampaignLabel.Active = MasterData.HasShopNotice(DateTimeUtil.Now);
    }

    Sequence ShowButtons()
    {
        var showing = new Sequence();
        // The doors come one after another: door 0 after 3 times Const.spf, door 1 after 6 times.
        foreach (var (i, button) in buttonsShowHides.Index()) showing.Insert((3 + 3 * i) * Const.spf, button.Show());
        return showing;
    }

    [Layout] void OnClickShopTopStoneButton() => Enter<ShopStoneScene>();

    [Layout] void OnClickShopTopCoinButton() => Enter<ShopCoinScene>();

    /// <summary>For a door that asks for the player's age.</summary>
    public void OnClickUserAgeRangeButton(Models.Data.Shop.AgeAuthType selectedAgeAuthType)
    {
        Debug.Log($"AgeAuthType: {selectedAgeAuthType}");
        sceneManager.ChangeScene<ShopStoneScene>();
    }

    void Enter<T>() where T : SceneRoot
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        // Clearing isGreeted also keeps FollowClock from bringing the label back while the screen
        // is leaving.
        isGreeted = stoneCampaignLabel.Active = false;
        var leaving = new Sequence().Append(commonScene.MoveCharacterToLeft());
        foreach (var button in buttonsShowHides) leaving.Join(button.Hide());
        // The scene changes only after the keeper has moved left and the doors are hidden; until
        // the end the shield stops a tap on the other door.
        leaving.OnComplete(() => sceneManager.ChangeScene<T>()).OnEnd(wait.Dispose);
    }

    void OnClickBackButton()
    {
        if (param.fromScene == "") sceneManager.ChangeScene<MyPageMapScene>(MyPageMapScene.Area.G_Shop);
        else HalvoSceneChanger.Instance.ChangeScene(param.fromScene);
    }

    void PlayFirstTimeTutorial()
    {
        // The guide's character plays the keeper from here, so the stall's own is hidden until
        // EndExplaining.
        commonScene.characterShowHide.HideImmediately();
        guide.SpotlightSetAsFirstSibling();
        guide.character.ShowAndPlay(NpcWordsMasterData.GetDatas("first_time_shop_1"), offsetX: KeeperX, onPlayed: () =>
        {
            var showing = new ShieldObject(ShieldObject.Type.Clear);
            ShowButtons().OnEnd(() =>
            {
                showing.Dispose();
                // Written from the inside out: door 0 is explained, its end starts door 1, and
                // that end starts EndExplaining. The layout must supply at least two doors.
                Explain(0, "first_time_shop_2", () => Explain(1, "first_time_shop_3", EndExplaining));
            });
        });
    }

    /// <summary>
    /// Lights one door and speaks about it, and calls next when the lines are over. The old words
    /// are cleared first, and the balloon is raised with regard to the door before the light falls
    /// on it. The lines start only once the spotlight is shown.
    /// </summary>
    void Explain(int door, string lines, Action next)
    {
        guide.character.ClearSerif();
        var target = buttonsShowHides[door];
        guide.character.RaiseBalloon(target.Rect);
        TutorialUtil.SetTag(TutorialManager.TagName.Tutorial1, target.Object);
        guide.SpotlightShow(TutorialManager.TagName.Tutorial1, target.Rect, () =>
        {
            // His balloon wants to be tapped.
            guide.EnableRaycasts();
            guide.character.Play(NpcWordsMasterData.GetDatas(lines), next);
        }, shape: Shape);
    }

    /// <summary>
    /// Takes the light away, lets the guide's character say the last lines, and swaps him for the
    /// stall's keeper. That one is shown before the other hides, so the counter is not empty
    /// between them. The greeting and the label then follow as at a usual visit.
    /// </summary>
    void EndExplaining() => guide.SpotlightHide(() => guide.character.Play(NpcWordsMasterData.GetDatas("first_time_shop_5"), () =>
    {
        commonScene.characterShowHide.ShowImmediately();
        guide.character.SerifHideImmediately();
        guide.character.Hide(() =>
        {
            guide.EnableRaycasts();
            commonScene.PlaySerif().OnComplete(ShowCampaign);
        });
    }));

    /// <param name="isBack">The player has been in the shop before: the keeper stands there already.</param>
    /// <param name="fromScene">Full name of the screen that the back button leads to; the map if empty.</param>
    public sealed record Param(bool isBack, string fromScene);
}
