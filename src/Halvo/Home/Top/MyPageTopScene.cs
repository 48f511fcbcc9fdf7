/*
 * Prepares the home, holds the server's answer in myPageResponse and resets everything when the
 * scene is put away. With a parameter, InitWithParam stores the answer before InitAsync runs;
 * without one, InitAsync fetches it through RefreshMyPageResponse. InitAsync gathers its loads,
 * waits for them together, and then runs RepairDeckLesson and the base initialisation. The windows
 * and exits of this class read the same answer, so it must be there before their buttons are used.
 */
using System;
using System.Collections.Generic;
using Ardun;
using Ardun.Assets;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The home as the player sees it: his leader, the ways into the game, and what is new everywhere.</summary>
public sealed partial class MyPageTopScene : MyPageSceneBase, IFollowsClock
{
    static readonly Color Grey = new(0.5f, 0.5f, 0.5f);
    /// <summary>
    /// One list shared by all instances; GetLinkedScenes hands out the list itself, so a caller
    /// must not change it.
    /// </summary>
    static readonly List<Type> linkedScene = [typeof(OrdealPopupScene)];

    MyPageSceneParam? sceneParam;
    MyPageMapScene? mapScene;

    /// <summary>Opened without a parameter, from within the story.</summary>
    bool isFirst = true;

    public MypageResponse? myPageResponse { get; private set; }

    public Color unionColor => MyUserData.Instance?.GetFactionData()?.color ?? Grey;

    public override List<Type> GetLinkedScenes() => linkedScene;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        this.sceneParam = sceneParam as MyPageSceneParam;
        // A parameter of another type becomes null through the cast and ends here: loading is
        // cancelled and isFirst stays true.
        if (this.sceneParam == null)
        {
            Debug.LogError("InitWithParamの引数が未定義");
            sceneManager.CancelLoading();
            return;
        }
        myPageResponse = this.sceneParam.myPageResponse;
        isFirst = false;
    }

    public override void InitAsync(Action onComplete)
    {
        BaseScene.instance!.lastSceneChangedDateTime = DateTimeUtil.Now;
        generalBackButton.HideImmediately();
        ResetBackground();
        firstViewShowHide.Object.Active = isFirst;
        webPageButton.Active = !string.IsNullOrEmpty(MasterData.strategyWikiUrl);
        twitterButton.Active = !string.IsNullOrEmpty(MasterData.officialTwitterUrl);
        mirrativButton.Active = MasterData.mirrativViewingUrl != "" && MasterData.mirrativBroadcastingUrl != "";

        var loads = new List<Operation>();
        // Once a faction is decided, its picture joins the loads and the home waits for it. The
        // street picture before that is not waited for and appears when it is ready.
        if (TutorialUtil.GetIsFactionDecided() && MyUserData.Instance?.GetFactionData() is { } faction)
            loads.Add(ShowBackground(FactionData.LoadMypageBackgroundAsync(background.Object, faction.id)));
        else if (AdventureBackgroundMasterData.GetByABName("adventure_background_mypage") is { } street) ShowBackground(street.LoadAsync(background.Object));

        if (myPageResponse != null)
        {
            subheader.Setup(MyUserData.Instance!.user.battleRank);
            SetupButton();
        }
        else
        {
            // Turns the callback into an operation, so that the fetch can be waited for with the
            // other loads.
            var refresh = new OperationCompletionSource();
            RefreshMyPageResponse(refresh.SetCompleted);
            loads.Add(refresh.Operation);
        }
        loads.Add(SoundData.LoadCommonSe());
        loads.Add(SoundData.LoadButtonSe());
        Operation.WaitAll(loads).OnCompleted(all =>
        {
            // A failed load is only logged, and the chain goes on to base.InitAsync, which
            // receives onComplete.
            if (!all.Success) Debug.LogError("【MyPageTopScene】InitAsync is failed.");
            // The server's failure has been told; without its answer there is nothing to show.
            if (myPageResponse == null) MyPageScene.GiveUp(sceneManager, generalHeader);
            RepairDeckLesson().OnCompleted(_ => base.InitAsync(onComplete));
        });
    }

    public void RefreshMyPageResponse(Action? onComplete)
    {
        var shield = new ShieldObject(ShieldObject.Type.Clear);
        var fetch = MyPageScene.FetchHome(ct);
        // onComplete runs after failure too, otherwise InitAsync would wait forever. A failed
        // fetch leaves the former answer in place, so on a first opening it shows as a null
        // myPageResponse.
        fetch.OnCompleted(_ =>
        {
            if (fetch.Success)
            {
                myPageResponse = fetch.Result;
                subheader.Setup(MyUserData.Instance!.user.battleRank);
                SetupButton();
            }
            shield.Dispose();
            onComplete?.Invoke();
        });
    }

    /// <summary>
    /// Returns the parameter the home was opened with, or builds one from the present answer and
    /// keeps it until Format.
    /// </summary>
    public MyPageSceneParam GetMyPageTopParam() => sceneParam ??= new MyPageSceneParam(myPageResponse, fromHeaderBackKey: false);

    protected override void Format()
    {
        displayRefresh?.Stop();
        displayRefresh = null;
        // Nothing may follow any more; the shields are let go all the same.
        showHideUISequence?.Kill();
        playAfterPopupSequence?.Kill();
        entrance?.Dispose();
        lessonShield?.Dispose();
        lessonShield = null;
        (sceneParam, myPageResponse, isFirst, sceneDisplayComplete) = (null, null, true, false);
        squad.Clear();
        base.Format();
    }

    /// <summary>
    /// A picture that fails to load leaves the present one standing. The operation is returned so
    /// that the caller may wait for it.
    /// </summary>
    Operation ShowBackground(Operation<Asset<Sprite>> load) => load.OnCompleted(loaded =>
    {
        if (loaded.Success && loaded.Result is { } picture) background.ReplaceSprite(picture.AssetObject);
    });
}
