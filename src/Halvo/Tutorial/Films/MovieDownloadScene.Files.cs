using System.Collections;
using System.IO;
using System.Threading.Tasks;
using Ardun;
using Engine;

namespace Halvo;

/// <summary>The one download, which outlives the screen, and the films that are there.</summary>
public sealed partial class MovieDownloadScene
{
    static WebRequest? _www;
    static string? _movieName;
    static Routine? _download;
    static string? _wwwError;
    static bool _isRunning;

    static MovieDownloadScene() => EngineHost.Reset += static () => (_www, _movieName, _download, _wwwError, _isRunning) = (null, null, null, null, false);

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
