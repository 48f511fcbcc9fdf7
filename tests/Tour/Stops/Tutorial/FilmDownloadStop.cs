/*
 * Plays the tutorial film twice through MovieDownloadScene with one Param: once to its end
 * callback, and once from a server told to cut the file short. The first pass must show progress,
 * running frames and sound; the second must end in a message, leave no file and return to
 * TopScene. Each pass sets the server's content before it changes the scene.
 */
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Tour.Stops.Home;

namespace Tour.Stops.Tutorial;

/// <summary>A film is fetched from the server, heard and seen. Where it cannot be fetched the title comes back.</summary>
public sealed class FilmDownloadStop : Stop
{
    public override string Name => "film-download";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        var scenes = Managers.Get<SceneManager>();
        var server = visitor.Game!.Server!.Developer;
        var hasEnded = false;
        var film = new MovieScene.Param(Files.Cache, Const.TutorialMovieFileName, () => hasEnded = true);
        server.Content(speed: 6_000_000);
        scenes.ChangeScene<MovieDownloadScene>(film);
        visitor.Await<MovieDownloadScene>();
        visitor.WaitUntil(static () => MovieDownloadScene.GetProgress() > 0.3f, "a part of the film", 300);
        visitor.Picture("loading");
        visitor.WaitUntil(static () => World.Find<VideoPlayer>() is { Frame: > 30 }, "the film", 600);
        if (World.Find<VideoPlayer>()!.Sound is not { IsPlaying: true }) throw new TourException("The film is silent.");
        visitor.WaitUntil(() => hasEnded, "its end", 60);

        // The first pass has stored the film under the same name, and the check for a leftover
        // below would find that file.
        MovieDownloadScene.DeleteTutorialMovie();
        server.Content(truncated: Const.TutorialMovieFileName);
        scenes.ChangeScene<MovieDownloadScene>(film);
        visitor.Await<MovieDownloadScene>();
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the message", 600);
        visitor.Picture("failed");
        if (MovieDownloadScene.IsExist(Const.TutorialMovieFileName)) throw new TourException("Half a film is left behind.");
        // The truncation is lifted before the tap, so it no longer applies when the title comes
        // back.
        server.Content();
        visitor.Tap("OkButton");
        visitor.Await<TopScene>();
        visitor.Wait(2);
    }
}
