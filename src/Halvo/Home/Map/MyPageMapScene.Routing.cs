using System.Collections;
using Ardun.Util;
using Engine;

namespace Halvo;

/// <summary>What taps do, and the way to each facility.</summary>
public sealed partial class MyPageMapScene
{
    bool startedMoveOtherScene;

    [Layout]
    public void OnClickJoinBattleButton() => comicTransition.Transition<FactionTopScene>(new FactionTopScene.Param(FactionTopScene.DisplayView.BattleList, null, ""));

    [Layout]
    public void OnClickVoteButton() => comicTransition.Transition<FactionTopScene>(new FactionTopScene.Param(FactionTopScene.DisplayView.Vote, null, ""));

    /// <summary>Straight to a fight, without the arena's own screen.</summary>
    [Layout]
    public void OnClickJoinArenaButton()
    {
        if (startedMoveOtherScene) return;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var info = ArenaTopScene.GetArenaTopInfo();
        info.OnCompleted(_ =>
        {
            wait.Dispose();
            if (!info.Success || this.IsGone() || !Object.Active) return;
            if (info.Result.currentArenaSeason?.IsOpen(DateTimeUtil.Now) == true) ArenaTopScene.Entry(info.Result.currentUserArenaRank, SetCanvasEnabled);
            else PopupUtil.ShowAlert("アリーナ", "現在のシーズンは終了しました");
        });
    }

    [Layout]
    public void OnClickBackButton()
    {
        if (isPlayingMapMovingAnimation || startedMoveOtherScene) return;
        if (selectGlobalArea != Area.None) BackToGlobalMap();
        else generalHeader.backButtonTransition.PlayRtoL().OnComplete(() => sceneManager.ChangeScene<MyPageScene>(new MyPageSceneParam(null, fromHeaderBackKey: true)));
    }

    public void OnClickMapButton(MapButton button)
    {
        if (isPlayingMapMovingAnimation || startedMoveOtherScene) return;
        if (GetUnlocked(button.area)) StartRoutine(CoOnClickMapButton(button));
        else if (button.area == Area.L_Cafe) TutorialUtil.ShowTeamAndCafeUnlockPopup();
    }

    public void OnClickMapIcon(MapIconSetting setting)
    {
        if (isPlayingMapMovingAnimation) return;
        if (GetUnlocked(setting.area))
        {
            SetActiveIconBalloons(false);
            Enter(setting);
        }
        else if (setting.area == Area.L_Cafe) TutorialUtil.ShowTeamAndCafeUnlockPopup();
    }

    IEnumerator CoOnClickMapButton(MapButton button)
    {
        if (guide.isSpotlightDisplayed) guide.SpotlightHide();
        using (new ShieldObject(ShieldObject.Type.Clear))
        {
            SetActiveIconBalloons(false);
            foreach (var other in mapButtons) other.Select(other == button);
            DisplayLine(button);
            GetAreaSetting(button.area)?.PlayEffect();
            yield return new WaitSeconds(0.5f);
        }
        if (GetAreaSetting(button.area) is { } setting) Enter(setting);
    }

    void DisplayLine(MapButton button)
    {
        if (GetAreaSetting(button.area) is { } icon)
            line.Show(Camera.Main!.WorldToScreen(button.center.Placement.Position), mapCamera.WorldToScreen(icon.root.Placement.Position), () => icon.SetIndicator(true, true));
    }

    void ForgetChoice()
    {
        line.Hide();
        foreach (var button in mapButtons) button.Select(false);
    }

    void Enter(MapIconSetting setting)
    {
        if (setting.IsContainsLocal()) GotoLocalMap(setting.area, GetLocalAreaList(setting.area)!, immediate: false);
        else MoveToOtherScene(setting.area);
    }

    void MoveToOtherScene(Area area)
    {
        if (startedMoveOtherScene) return;
        if (area == Area.L_Nebb)
        {
            ForgetChoice();
            HalvoSceneChanger.Instance.OpenURL(Const.NebbMainUrl);
            return;
        }
        // The faction's house opens with the first season that is played.
        if (IsDistrict(area) && infoResponse is { season.id: 1 })
        {
            Debug.LogError("初期シーズンの画面は取り外し済みです");
            return;
        }
        startedMoveOtherScene = true;
        var shield = new ShieldObject(ShieldObject.Type.Clear);
        door.Load(area, factionBg?.AssetObject).OnCompleted(_ => door.Play(area).OnEnd(shield.Dispose).OnComplete(() => Go(area)));
    }

    void Go(Area area)
    {
        switch (area)
        {
            case Area.G_Gacha: sceneManager.ChangeScene<GachaTopScene>(); break;
            case Area.G_Arena: sceneManager.ChangeScene<ArenaTopScene>(); break;
            case Area.L_Shop: sceneManager.ChangeScene<ShopTopScene>(); break;
            case Area.L_Cafe: sceneManager.ChangeScene<CafeTopScene>(); break;
            case Area.L_Collection: sceneManager.ChangeScene<CollectionTopScene>(); break;
            case Area.L_Help: comicTransition.Transition<HelpTopScene>(); break;
            case Area.L_Setting: comicTransition.Transition<SettingScene>(); break;
            default:
                if (!FactionTopScene.BeginLesson(infoResponse?.currentPhase, this)) sceneManager.ChangeScene<FactionTopScene>(infoResponse);
                break;
        }
        if (comicTransition.isExecute) comicTransition.onTransitionCompleteOnce += Stay;
        else if (sceneManager.isLoading) sceneManager.AddOnFinishLoadingOnce(Stay);
        else Stay();
    }

    /// <summary>If the place could not be opened, the town is there again and takes taps.</summary>
    void Stay()
    {
        if (this.IsGone() || sceneManager.currentMainScene != typeof(MyPageMapScene)) return;
        startedMoveOtherScene = false;
        door.Hide();
        ForgetChoice();
        if (GetLocalAreaList(selectGlobalArea) is { } street) SetLocalIconActive(street, immediate: true);
        else SetGlobalMapIconActive(myFactionId, onlyMyFactionAndShopAndGacha: false);
    }
}
