using System.Collections;
using Engine;

namespace Halvo;

public sealed partial class TopScene
{
    const float FadeTime = 0.5f;

    Routine? beginDownload;

    /// <summary>Downloads what is missing and goes on into the game.</summary>
    public void BeginDownload()
    {
        isStartButtonClicked = true;
        if (beginDownload is null or { Done: true }) beginDownload = StartRoutine(DownloadAndLeave());
    }

    /// <summary>The way into the game ends here: an error leads back to the title.</summary>
    void StopDownload()
    {
        downloadManager.Stop();
        downloadManager.SetDisplay(false);
        beginDownload?.Stop();
        beginDownload = null;
    }

    IEnumerator DownloadAndLeave()
    {
        SoundData.Play(SoundData.Bgm.MainTheme);
        downloadGroup.Alpha = 1;
        var download = downloadManager.BeginDownload(bootManager, () => titleAnimation.Object.Active = false);
        yield return download;
        if (!download.Success || !download.Result.isSuccess)
        {
            downloadManager.SetDisplay(false);
            RestartTitleAnimation();
            yield break;
        }
        yield return notificationManager.Register();
        canvasGroup.FadeTo(0, FadeTime);
        downloadGroup.FadeTo(0, FadeTime);
        yield return new WaitSeconds(FadeTime);
        downloadManager.SetDisplay(false);
        yield return HandOver();
    }

    /// <summary>To where the player left off, or back into the tutorial.</summary>
    IEnumerator HandOver()
    {
        using var wait = new ShieldObject(ShieldObject.Type.Network);
        if (TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete))
        {
            ResumeController.Resume(fromBattle: false);
            yield break;
        }
        yield return bootManager.WaitForMasterData();
        if (!TutorialUtil.GetIsCleared(TutorialUtil.AssetDownloaded)) yield return TutorialUtil.Clear(TutorialUtil.AssetDownloaded);
        TutorialUtil.Resume();
    }
}
