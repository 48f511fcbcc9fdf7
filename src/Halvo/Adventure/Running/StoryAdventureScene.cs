using System;
using Engine;

namespace Halvo;

/// <summary>An adventure, told as a page of a comic. Whoever opens it says what follows.</summary>
public sealed class StoryAdventureScene : SceneRoot
{
    [Layout] StoryAdvCmdManager player = null!;

    /// <summary>Keeps touches away when the story has ended.</summary>
    [Layout] SceneObject endShield = null!;

    readonly ShieldObject loading = new(ShieldObject.Type.None);
    StoryAdventureSceneParam? param;
    bool isAwake;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = (StoryAdventureSceneParam)sceneParam;
    }

    /// <summary>A script with a fault is never seen: the player stays where he was.</summary>
    public override void InitAsync(Action onComplete)
    {
        if (param == null) throw new InvalidOperationException("シーン遷移時の引数処理が実行されていません");
        try
        {
            player.onReady += () => base.InitAsync(onComplete);
            player.Setup(param.script);
            if (param.isTutorial) player.buttons.SetSkipButtonTutorial();
        }
        catch (Exception error)
        {
            base.InitAsync(onComplete);
            sceneManager.CancelLoading(TellFailure);
            loading.Dispose();
            Debug.LogError($"シナリオ再生に問題が発生しました\n{error.Message}\n{error.StackTrace}");
        }
    }

    public override void StartScene()
    {
        base.StartScene();
        endShield.Active = false;
        // Most scripts begin their music while the page is laid out.
        if (!player.sound.hasChosenBgm) SoundData.PlayBgm(GetType());
        loading.Dispose();
        player.StartStory();
    }

    public override bool TryBack()
    {
        if (player.buttons.isSkipDisabled) return base.TryBack();
        OnClickSkipButton();
        return true;
    }

    protected override void Init()
    {
        base.Init();
        loading.Enable(ShieldObject.Type.Loading);
        player.onDidFinish += End;
        player.onFailed += Fail;
        player.onChangeProceedType += OnChangeProceedType;
    }

    protected override void Format()
    {
        KeepAwake(false);
        loading.Dispose();
        base.Format();
    }

    [Layout] void OnClickAutoButton() => player.SetProceedType(player.isAuto ? StoryAdvCmdManager.ProceedType.Manual : StoryAdvCmdManager.ProceedType.Auto);

    [Layout]
    void OnClickSkipButton()
    {
        player.WillConfirmSkip();
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<StoryAdventureSkipWindow>(wait.Dispose, new StoryAdventureSkipWindowParam(TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete), player.DidConfirmSkip, player.DidCancelSkip));
    }

    void OnChangeProceedType(StoryAdvCmdManager.ProceedType type)
    {
        player.buttons.OnChangeProceedType(type);
        KeepAwake(player.isAuto);
    }

    /// <summary>Nobody touches the screen while the story runs by itself.</summary>
    void KeepAwake(bool awake)
    {
        if (isAwake != awake) ApplicationManager.Instance.isNeverSleep = isAwake = awake;
    }

    void End()
    {
        endShield.Active = true;
        KeepAwake(false);
        param!.onComplete?.Invoke();
    }

    /// <summary>A story that breaks off does not count as read.</summary>
    void Fail(Exception error)
    {
        Debug.LogError($"シナリオ再生に問題が発生しました\n{error.Message}\n{error.StackTrace}");
        TellFailure();
        sceneManager.ChangeScene<MyPageScene>();
    }

    void TellFailure() => PopupUtil.ShowAlert("Error.Adventure", "エラー", "シナリオ再生に問題が発生しました");
}

/// <param name="isTutorial">There is no automatic mode, and skipping means later.</param>
/// <param name="onComplete">The story has been read or skipped.</param>
public sealed record StoryAdventureSceneParam(string script, bool isTutorial, Action? onComplete);
