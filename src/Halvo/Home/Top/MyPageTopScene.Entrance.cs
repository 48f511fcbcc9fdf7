using System;
using System.Linq;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>How everything comes in, and what follows at the first visit.</summary>
public sealed partial class MyPageTopScene
{
    const int SettledFrames = 5;

    /// <summary>The news open once in each run of the program.</summary>
    static bool isFirstTimeCheckIn = true;

    Sequence? playAfterPopupSequence;

    /// <summary>Held until the home has made its entrance, or has gone before.</summary>
    ShieldObject? entrance;

    /// <summary>Everything has come in, and nobody teaches anything.</summary>
    bool sceneDisplayComplete;

    static MyPageTopScene() => EngineHost.Reset += () => isFirstTimeCheckIn = true;

    ShowHideTween[] AllGroups => [buttonsLShowHide, buttonsRShowHide, teamButtonShowHide, .. groundButtonShowHides, bannerButtonShowHide, subheaderShowHide, characterShowHide];

    public override void StartScene()
    {
        mapScene = sceneManager.GetActiveScene<MyPageMapScene>();
        base.StartScene();
        SoundData.PlayBgm(GetType());
        SetupHeader();
        foreach (var image in unionColorImages) image.Color = unionColor;
        bannerCanvas.Interactable = false;
        squad.Load(MyUserData.Instance!);

        HoldForLesson();
        entrance = new ShieldObject(ShieldObject.Type.Clear);
        if (sceneParam is { fromHeaderBackKey: true }) EnterAtOnce();
        else
        {
            foreach (var group in AllGroups) group.HideImmediately();
            generalHeader.HideImmediately();
            StartScene1AfterTransition();
            entrance.Dispose();
        }
        var now = DateTimeUtil.Now;
        if (BaseScene.instance!.lastSceneChangedDateTime > now) BaseScene.instance.lastSceneChangedDateTime = now;
    }

    /// <summary>Behind the curtain of the common bar everything takes its place; then the curtain goes.</summary>
    void EnterAtOnce() => myPageCharacter.Load(myPageResponse!).OnCompleted(_ =>
    {
        if (this.IsGone() || !Object.ActiveInHierarchy) return;
        myPageCharacter.ShowImmediately();
        firstViewShowHide.HideImmediately();
        foreach (var group in new[] { characterShowHide, buttonsLShowHide, buttonsRShowHide, subheaderShowHide }) group.ShowImmediately();
        WaitingFrameAction(() =>
        {
            // Until the change of screens has ended the bar belongs to the screen that was left.
            SetupHeader();
            EnableHeader();
            generalHeader.ShowImmediately();
            if (!generalHeader.backButtonTransition.isDisplayedRtoL) Enter();
            else generalHeader.backButtonTransition.PlayLtoR().OnComplete(Enter);
        }, SettledFrames);

        void Enter()
        {
            StartScene1AfterTransition();
            entrance?.Dispose();
        }
    });

    void StartScene1AfterTransition()
    {
        if (mapScene?.mapRenderTexture is { } map) mapButton.SetRenderMap(map);
        StartScene2ShowCharacter();
    }

    void StartScene2ShowCharacter()
    {
        if (sceneParam is { fromHeaderBackKey: true })
        {
            StartScene3PlaySequence();
            return;
        }
        characterShowHide.ShowImmediately();
        myPageCharacter.Load(myPageResponse!).OnCompleted(_ => myPageCharacter.Show().OnComplete(() =>
        {
            EnableHeader();
            if (comicTransition.isExecute) comicTransition.onTransitionCompleteOnce += StartScene3PlaySequence;
            else StartScene3PlaySequence();
        }));
    }

    void StartScene3PlaySequence()
    {
        if (!Object.ActiveInHierarchy) return;
        if (sceneParam is { fromHeaderBackKey: true }) Settle();
        else
        {
            var shield = new ShieldObject(ShieldObject.Type.Clear);
            StartSceneSequence(Settle).OnEnd(shield.Dispose);
        }

        void Settle()
        {
            OpenNewsWindowAtFirstAccess();
            generalHeader.SetupHeaderNameButton(OnClickProfile);
        }
    }

    Sequence StartSceneSequence(Action onComplete)
    {
        var entrance = new Sequence();
        if (isFirst) entrance.Append(firstViewShowHide.Hide()).Join(buttonsLShowHide.Show()).Join(buttonsRShowHide.Show()).Append(characterShowHide.Show());
        else
        {
            firstViewShowHide.HideImmediately();
            entrance.Append(characterShowHide.Show()).Append(buttonsLShowHide.Show()).Join(buttonsRShowHide.Show());
        }
        return entrance.Join(generalHeader.Show()).Append(subheaderShowHide.Show()).OnComplete(onComplete);
    }

    void OpenNewsWindowAtFirstAccess()
    {
        // Whoever is taught something reads them when he comes home again.
        if (!isFirstTimeCheckIn || lessonShield != null || !TutorialUtil.GetIsAllCleared())
        {
            PlayAfterPopup();
            return;
        }
        isFirstTimeCheckIn = false;
        AddWindow<SNSNewsWindow>(new SNSNewsWindowParam(isLinkEnabled: true, GoOn), () =>
        {
            SetupNewsButton();
            if (sceneManager.GetActiveScene<SNSNewsWindow>() == null) GoOn();
        });

        void GoOn()
        {
            if (!this.IsGone() && Object.ActiveInHierarchy) PlayAfterPopup();
        }
    }

    static bool HasUnreadNews(MypageResponse? home) => home?.latestNewsDisplayedAt is { } latest && MyUserData.LoadLastReadNewsDate() < latest;

    /// <summary>What waits until no window covers the home any more; then the leader speaks.</summary>
    public Sequence PlayAfterPopup()
    {
        playAfterPopupSequence?.Finish();
        var rest = playAfterPopupSequence = new Sequence();
        rest.Call(SpeakUnlessTaught).Wait(0.2).Join(teamButtonShowHide.Show());
        foreach (var item in Active(groundButtonShowHides).Concat(Active(showAfterSNSPopupClosedItems))) rest.Join(item.Show());
        rest.Append(bannerButtonShowHide.Show());

        var opensOrdeal = FeatureSwitch.Ordeal.IsEnable() && myPageResponse?.hasProgressedOrdealMission == true;
        var shield = new ShieldObject(opensOrdeal ? ShieldObject.Type.Clear : ShieldObject.Type.None);
        return rest.Call(() =>
        {
            shield.Dispose();
            mapScene?.StartMapCameraProcess();
            sceneDisplayComplete = !StartLesson();
            if (sceneDisplayComplete && opensOrdeal) OpenOrdeal();
        }).OnEnd(() =>
        {
            // Also when something else cuts it short: a home that takes no taps would be the end of the game.
            shield.Dispose();
            bannerCanvas.Interactable = true;
        });
    }

    void SpeakUnlessTaught()
    {
        if (lessonShield == null) myPageCharacter.Speak();
    }

    void SetupHeader()
    {
        var user = MyUserData.Instance!.user;
        generalHeader.Setup(nameof(MyPageTopScene), GeneralHeader.DisplayType.CoinAndStone).HideHeaderBackButton();
        generalHeader.ShowHeaderIcon(user.userSymbolSettingData).ShowHeaderTitle(TutorialUtil.GetIsFactionDecided() ? Markup.Escape(user.name) : "");
    }

    void EnableHeader()
    {
        subheaderColor.tintColor = Color.White;
        if (!TutorialUtil.GetIsFactionDecided()) return;
        generalHeader.SetHeaderButtonInteractable(true);
    }

    static ShowHideTween[] Active(ShowHideTween[] items) => Array.FindAll(items, static item => item.Object.ActiveInHierarchy);
}
