using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// The title screen: splash, title, sign-up with its terms, login and the download at the start. Every return to the title comes
/// here too, and starts the boot again.
/// </summary>
public sealed partial class TopScene : SceneRoot
{
    /// <summary>Until the first title screen of this run has been set up.</summary>
    static bool isFirstTime = true;

    [Layout] SplashAnimation splashAnimation = null!;
    [Layout] SceneObject splashAnimationRoot = null!;
    [Layout] TitleAnimation titleAnimation = null!;
    [Layout] CanvasGroup canvasGroup = null!;
    [Layout] AssetBundleDownloadManager downloadManager = null!;
    [Layout] TopMaintenanceAnimation maintenanceAnimation = null!;
    [Layout] SceneObject gpgsRoot = null!;
    [Layout] Text gpgsLoginText = null!;
    [Layout] CanvasGroup downloadGroup = null!;

    [Layout] PopupCommonEffect confirmAgreementWindow = null!;
    [Layout] PopupCommonEffect showAgreementWindow = null!;
    [Layout] ScrollView agreementScrollRect = null!;
    [Layout] Text agreementText = null!;
    [Layout] SceneObject confirmWindowBg = null!;

    Param param = null!;

    static TopScene() => EngineHost.Reset += () => isFirstTime = shouldResetBootProgress = true;

    /// <summary>The player has tapped to start and is on his way into the game: until it opens, or the title waits for him again.</summary>
    public bool isStartButtonClicked { get; private set; }

    static BootManager bootManager => BaseScene.instance!.bootManager!;

    /// <summary>The tutorial comes back here for the download alone: the player stays logged in. Counts for the next opening.</summary>
    public static bool shouldResetBootProgress { get; set; } = true;

    public override bool triggerGC => true;

    public override void InitWithParam(object sceneParam)
    {
        if (sceneParam is MaintenanceInfoMasterData notice) maintenanceData = notice;
        else if (sceneParam is Param given) param = given;
    }

    /// <summary>Nobody is logged in here, so the channel of pushed messages is closed first.</summary>
    public override void InitAsync(Action onComplete)
    {
        var channel = HalvoMultiplayerServiceManager.Instance;
        if (!channel.isConnected) base.InitAsync(onComplete);
        else channel.DisconnectAsync().OnCompleted(_ => base.InitAsync(onComplete));
    }

    public override void StartScene()
    {
        base.StartScene();
        sceneManager.AddOnFinishChangeScene(CloseOthers);
        guide.SpotlightHideImmediately();
        guide.ResetCharacter();
        guide.AbandonTutorialSkip();
        SoundData.PlayBgm(typeof(TopScene));
        if (param.phase == Param.Phase.Start)
        {
            RestartTitleAnimation();
            return;
        }
        splashAnimationRoot.Active = titleAnimation.Object.Active = false;
        BeginDownload();
    }

    protected override IEnumerable<string> GetSoundNames() =>
        new[] { SoundData.ButtonSe.TapToStart, SoundData.ButtonSe.BasicButton, SoundData.ButtonSe.Cancel, SoundData.ButtonSe.Ok }.Select(SoundData.ToFileName);

    /// <summary>The back key puts a window away; without one it offers to end the game.</summary>
    public override bool TryBack()
    {
        if (showAgreementWindow.isOpen) OnClickCloseShowAgreementWindow();
        else if (confirmAgreementWindow.isOpen) OnClickCloseConfirmAgreementWindow();
        else ApplicationQuitUtil.ConfirmQuit();
        return true;
    }

    protected override void Init()
    {
        isStartButtonClicked = false;
        param = new Param(Param.Phase.Start);
        var root = BaseScene.instance!;
        if (isFirstTime) root.AddErrorHandler();
        else if (shouldResetBootProgress) root.ResetBootProgress();
        shouldResetBootProgress = true;
        ReleaseResources(root);
        base.Init();
        sceneManager.UnregisterStateAll();
        HideParts();
        isFirstTime = false;
    }

    /// <summary>What was still opening when the player was sent here has come along, and lies over the title.</summary>
    void CloseOthers()
    {
        sceneManager.RemoveOnFinishChangeScene(CloseOthers);
        foreach (var other in sceneManager.GetActiveScenes())
            if (other is not (TopScene or BaseScene)) sceneManager.RemoveScene(other.GetType(), isChangeScene: true);
        if (param.phase == Param.Phase.Start) Managers.Get<HalvoShield>().ReleaseAll();
    }

    static void ReleaseResources(BaseScene root)
    {
        CharacterImageDataManager.Current.Clear();
        root.soundManager?.StopAll(immediately: true);
        root.soundManager?.UnloadUnused();
        Managers.Get<GeneralHeader>().DisposeSymbol();
        Managers.Get<HalvoShield>().loadingShield.DisposeMonoEmblem();
        while (SoundData.hasGachaSeCache) SoundData.UnloadGachaSe();
        while (SoundData.hasButtonSeCache) SoundData.UnloadButtonSe();
        while (SoundData.hasCommonSeCache) SoundData.UnloadCommonSe();
        while (SoundData.hasFactionNotifySeCache) SoundData.UnloadFactionNotifySe();
        while (SoundData.hasSkillGearItemSeCache) SoundData.UnloadSkillGearItemSe();
    }

    void HideParts()
    {
        downloadManager.SetDisplay(false);
        maintenanceAnimation.HideImmidiate();
        gpgsRoot.Active = false;
        comicTransition.ResetPanel();
        generalHeader.backButtonTransition.Init();
    }

    public sealed record Param(Param.Phase phase)
    {
        /// <summary>The whole title, or at once the download that the tutorial asks for.</summary>
        public enum Phase { Start = 0, Assetbundle = 1 }
    }
}
