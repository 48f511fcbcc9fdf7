using System.Collections;
using System.Globalization;
using Engine;

namespace Halvo;

/// <summary>Fetches a film from the content server and plays it. What has been fetched before is played at once.</summary>
public sealed partial class MovieDownloadScene : SceneRoot
{
    const int Attempts = 3;

    /// <summary>Between two changes of the dots behind the caption.</summary>
    const int CaptionFrames = 30;

    const int MostDots = 3;

    [Layout] CommonGauge downloadedGauge = null!;
    [Layout] Text downloadedBytes = null!;
    [Layout] Text progress = null!;
    [Layout] Text description = null!;

    Routine? _coProgress;
    MovieScene.Param? _param;
    bool _isAwake;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = sceneParam as MovieScene.Param;
        DebugUtil.Assert(_param != null, "動画名ありません");
    }

    public override void StartScene()
    {
        base.StartScene();
        generalHeader.HideImmediately();
        generalBackButton.HideImmediately();
        if (_param is { } film) _coProgress ??= StartRoutine(CoProgress(film));
    }

    /// <summary>The download goes on by itself.</summary>
    protected override void Format()
    {
        _coProgress?.Stop();
        _coProgress = null;
        KeepAwake(false);
        base.Format();
    }

    IEnumerator CoProgress(MovieScene.Param film)
    {
        KeepAwake(true);
        var (frames, dots, attempt) = (CaptionFrames, MostDots, 0);
        do
        {
            // Another film may still be on its way for a screen that has been left.
            if (!IsDownloading() || !IsDownloadingFile(film.fileName))
            {
                ForgetFailure();
                if (!IsExist(film.fileName)) Download(film.fileName);
            }
            for (; IsDownloading() && IsDownloadingFile(film.fileName); frames--)
            {
                if (frames < 0) (frames, dots) = (CaptionFrames, dots < MostDots ? dots + 1 : 0);
                ShowProgress();
                description.Value = "データダウンロード中" + new string('.', dots);
                yield return null;
            }
            progress.Value = "100%";
            yield return null;
        }
        while (IsDownloadFailed() && ++attempt < Attempts);
        KeepAwake(false);
        if (IsDownloadFailed()) PopupUtil.ShowAlert("エラー", "データのダウンロードに失敗しました。\nトップに戻ります。").OnClose(() => sceneManager.ChangeScene<TopScene>());
        else sceneManager.ChangeScene<MovieScene>(film);
    }

    void ShowProgress()
    {
        var (part, received) = (GetProgress(), GetDownloadedBytes() / 1024f / 1024f);
        downloadedGauge.SetValue(part);
        progress.Value = string.Create(CultureInfo.InvariantCulture, $"{part * 100:0}%");
        downloadedBytes.Value = string.Create(CultureInfo.InvariantCulture, $"({received:#,0.00}/{(part < 1e-5f ? 0 : received / part):#,0.00}MB)");
    }

    void KeepAwake(bool awake)
    {
        if (_isAwake != awake) ApplicationManager.Instance.isNeverSleep = _isAwake = awake;
    }
}
