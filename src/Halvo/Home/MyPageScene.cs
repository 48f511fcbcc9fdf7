using System;
using System.Collections;
using System.Collections.Generic;
using Ardun;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>
/// The player's home: the main screen as long as he is there. It shows nothing itself; it fetches what is new and opens the presents of
/// the day or the home with its buttons beside it.
/// </summary>
public sealed class MyPageScene : SceneRoot
{
    /// <summary>Screens that are black once they have ended.</summary>
    static readonly HashSet<Type?> passing =
        [typeof(TopScene), typeof(StoryAdventureScene), typeof(MovieScene), typeof(TutorialLoadingScene), typeof(BattleScene), typeof(BattleResumeScene)];

    /// <summary>Without it the home stays empty: enough for whoever only needs the way there.</summary>
    [Layout] bool isFurnished = false;

    MyPageSceneParam? nullableParam;

    /// <summary>Whoever is at home has nowhere to go back to.</summary>
    public override bool clearHistory => true;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        nullableParam = sceneParam as MyPageSceneParam;
        if (nullableParam != null) return;
        Debug.LogError("MyPageScene.InitWithParamの引数の型が適切ではありません");
        sceneManager.CancelLoading();
    }

    public override void InitAsync(Action onComplete)
    {
        if (isFurnished) StartRoutine(CoWaitMasterData(onComplete));
        else base.InitAsync(onComplete);
    }

    public override void StartScene()
    {
        base.StartScene();
        if (!isFurnished) Uncover(generalHeader);
    }

    /// <summary>The way out of the game.</summary>
    public override bool TryBack()
    {
        ApplicationQuitUtil.ConfirmQuit();
        return true;
    }

    protected override void Format()
    {
        nullableParam = null;
        base.Format();
    }

    IEnumerator CoWaitMasterData(Action onComplete)
    {
        using (new ShieldObject(ShieldObject.Type.Network))
        {
            while (BaseScene.instance?.bootManager is { isMasterDataLoaded: false, failed: false }) yield return null;
            var renewal = WeeklyData.Renew();
            while (!renewal.IsCompleted) yield return null;
        }
        Fetch(onComplete);
    }

    void Fetch(Action onComplete)
    {
        var fromHeaderBackKey = nullableParam?.fromHeaderBackKey ?? false;
        var fetch = nullableParam?.myPageResponse is { } known ? Operation<MypageResponse>.Complete(known) : FetchHome(ct);
        // The parameter also waits in the history for the way back, when this will be old news.
        if (nullableParam != null) nullableParam.myPageResponse = null;
        fetch.OnCompleted(_ =>
        {
            if (fetch.Success && fetch.Result is { } response) Open(response, fromHeaderBackKey);
            else
            {
                Debug.Log("【FetchError】UserSerivce.MypageのFetchに失敗しました");
                GiveUp(sceneManager, generalHeader);
            }
            base.InitAsync(onComplete);
        });
    }

    public static Operation<MypageResponse> FetchHome(CancellationToken? token = null) =>
        Services.Get<UserService>().Mypage(MyUserData.LoadCharacterHistory(MyUserData.CharacterDeckHistoryKey.LastUse), token);

    void Open(MypageResponse response, bool fromHeaderBackKey)
    {
        if (LoginBonusData.ShouldDisplayLoginBonus(response.loginBonusList))
            AddLoginBonusScene(new LoginBonusSceneParam(response, new LoginBonusListData(response.loginBonusList), fromHeaderBackKey), null);
        else AddMyPageTopScene(new MyPageSceneParam(response, fromHeaderBackKey), null);
    }

    public void AddMyPageTopScene(MyPageSceneParam param, Action? onComplete) => sceneManager.AddScene<MyPageTopScene>(onComplete, param);

    public void AddLoginBonusScene(LoginBonusSceneParam param, Action? onComplete) => sceneManager.AddScene<LoginBonusScene>(onComplete, param);

    /// <summary>The way home fails: the player stays where he was, and that must be seen again.</summary>
    public static void GiveUp(SceneManager scenes, GeneralHeader header) => scenes.CancelLoading(() =>
    {
        // After the presents there is no screen to stay at, and neither is there at the end of a story or a battle.
        var isNowhere = scenes.currentMainScene == typeof(MyPageScene) && !scenes.IsActive<MyPageTopScene>();
        if (isNowhere || passing.Contains(scenes.currentMainScene)) TopScene.ReturnToTopSceneUnlessTold();
        else Uncover(header);
    });

    /// <summary>Whoever comes with the button of the bar leaves his screen behind a curtain.</summary>
    static void Uncover(GeneralHeader header)
    {
        if (header.backButtonTransition.isDisplayedRtoL) header.backButtonTransition.PlayLtoR();
    }
}
