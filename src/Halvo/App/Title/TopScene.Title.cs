using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class TopScene
{
    const float MusicFade = 0.5f;
    const int TitleBegins = 155;

    bool isSplashInitialized;

    /// <summary>Back to the title from anywhere, also after an error on the title itself.</summary>
    public static void ReturnToTopSceneSafe()
    {
        var scenes = Managers.Get<SceneManager>();
        var slide = Managers.Get<GeneralHeader>().backButtonTransition;
        if (scenes.currentMainScene != typeof(TopScene))
        {
            // While another screen opens, the change would be refused.
            scenes.CancelLoading(() =>
            {
                if (slide.isDisplayedRtoL) scenes.AddOnFinishChangeScene(Uncover);
                scenes.ChangeScene<TopScene>();
            });
            return;
        }
        BaseScene.instance!.ResetBootProgress();
        if (slide.isDisplayedRtoL) slide.PlayLtoR().OnComplete(Restart);
        else Restart();

        void Uncover()
        {
            scenes.RemoveOnFinishChangeScene(Uncover);
            slide.PlayLtoR();
        }

        void Restart()
        {
            if (scenes.GetActiveScene<TopScene>() is not { } title) return;
            title.StopDownload();
            title.RestartTitleAnimation();
        }
    }

    /// <summary>A message stands there that leads to the title when it has been read.</summary>
    public static bool isReturnTold
    {
        get
        {
            var popups = Managers.Get<GeneralPopupManager>();
            return popups.Contains(Const.PopupTagErrorMaintenance) || popups.Contains(Const.PopupTagErrorActionTypeReturnToTop);
        }
    }

    /// <summary>After a failed call. A message about it may lead here by itself when it has been read.</summary>
    public static void ReturnToTopSceneUnlessTold()
    {
        if (!isReturnTold) ReturnToTopSceneSafe();
    }

    public static void ReturnToTopSceneSafeWithDialog(ErrorData? error) =>
        Managers.Get<GeneralPopupManager>().Create("", GeneralPopupManager.PopupDesign.Circle)
            .SetParent(GeneralPopupParent.OverShield)
            .SetTitle("エラー").SetMessage((error ?? ErrorData.CreateUnknownError(0)).message)
            .SetButtonSetting(GeneralPopupButtonSetting.OnlyOk).SetOkButtonText("OK")
            .OnClose(ReturnToTopSceneSafe).Open();

    /// <summary>A tap on the splash goes straight to the waiting title.</summary>
    public void SkipSplash()
    {
        if (titleAnimation.isPlaying) return;
        splashAnimation.Pause();
        splashAnimation.DisableCanvases();
        canvasGroup.Alpha = 1;
        titleAnimation.ToLoop();
    }

    /// <summary>Splash and title from their start, or the maintenance notice in their place.</summary>
    void RestartTitleAnimation()
    {
        BaseScene.StopBgm(MusicFade);
        StopLogin();
        canvasGroup.Alpha = 1;
        titleAnimation.Setup(this);
        titleAnimation.Object.Active = true;
        InitializeSplash();
        if (maintenanceData != null)
        {
            ShowMaintenancePopup(maintenanceData);
            return;
        }
        titleAnimation.Pause();
        titleAnimation.SetFirstFrame();
        // Nobody sees it below the splash, and its many pictures would keep the first one waiting.
        canvasGroup.Alpha = 0;
        splashAnimation.SetFirstFrame();
        splashAnimationRoot.Active = true;
        splashAnimation.EnableCanvases();
        splashAnimation.Play();
    }

    void InitializeSplash()
    {
        if (isSplashInitialized) return;
        isSplashInitialized = true;
        splashAnimation.Setup(SkipSplash);
        splashAnimation.AddCallback(TitleBegins, () =>
        {
            canvasGroup.Alpha = 1;
            titleAnimation.Play("");
        });
    }
}
