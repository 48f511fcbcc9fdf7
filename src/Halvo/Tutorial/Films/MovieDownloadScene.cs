using System.Collections;
using System.Globalization;
using System.IO;
using System.Threading.Tasks;
using Ardun;
using Engine;

namespace Halvo;

/// <summary>Fetches a film from the content server and plays it. What has been fetched before is played at once.</summary>
public sealed class MovieDownloadScene : SceneRoot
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
    static WebRequest? _www;
    static string? _movieName;
    static Routine? _download;
    static string? _wwwError;
    static bool _isRunning;

    static MovieDownloadScene() => EngineHost.Reset += static () => (_www, _movieName, _download, _wwwError, _isRunning) = (null, null, null, null, false);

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

    public static void Download(string movieName)
    {
        StopDownload();
        StartDownload(movieName);
    }

    public static void StopDownload()
    {
        _download?.Stop();
        (_download, _isRunning) = (null, false);
    }

    public static void StartDownload(string movieName)
    {
        (_www, _movieName) = (new WebRequest(Config.movieUri + movieName), movieName);
        (_wwwError, _isRunning) = (null, true);
        _download = ScriptRunner.StartCoroutine(CoDownload(_www, PathOf(movieName)));
    }

    /// <summary>Until the file lies in its place, or the failure is known.</summary>
    public static bool IsDownloading() => _isRunning;

    /// <summary>Whether the last download was of this film.</summary>
    public static bool IsDownloadingFile(string movieName) => _www != null && _movieName == movieName;

    public static bool IsDownloadFailed() => !string.IsNullOrEmpty(_wwwError);

    /// <summary>0 to 1.</summary>
    public static float GetProgress() => _www?.Progress ?? 0;

    public static int GetDownloadedBytes() => (int)(_www?.Received ?? 0);

    public static bool IsExist(string movieName) => File.Exists(PathOf(movieName));

    public static void Delete(string movieName) => File.Delete(PathOf(movieName));

    public static void DeleteTutorialMovie()
    {
        Delete(Const.TutorialMovieFileName);
        Delete(Const.TutorialBattleMovieFileName);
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

    static string PathOf(string movieName) => Path.Combine(Files.Cache, movieName);

    static void ForgetFailure() => _wwwError = null;

    static IEnumerator CoDownload(WebRequest request, string path)
    {
        while (!request.Done) yield return null;
        _wwwError = request.Error;
        if (_wwwError == null)
        {
            var writing = Task.Run(() => Files.WriteAtomic(path, request.Bytes));
            while (!writing.IsCompleted) yield return null;
            _wwwError = writing.Exception?.GetBaseException().Message;
            if (_wwwError == null) Debug.Log("チュートリアル動画メモリロード成功");
        }
        _isRunning = false;
    }
}
