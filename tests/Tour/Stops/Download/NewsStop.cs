/*
 * Starts as a new player, agrees to the terms and begins the download, then opens and closes the
 * news while the data are still coming.
 */
using Halvo;
using Tour.Stops.App;

namespace Tour.Stops.Download;

/// <summary>A new player reads the news while the game's data come over a slow line.</summary>
public sealed class NewsStop : Stop
{
    public override string Name => "download-news";

    public override void Run(Visitor visitor)
    {
        visitor.StartAsNewPlayer();
        visitor.Tap("AgreeButton");
        visitor.WaitUntil(() => Visitor.IsReady("OkButton"), "the size of the data");
        // Slowed before the download is confirmed; at full speed it could be over before the news
        // are opened.
        visitor.Game!.Server!.Developer.Content(speed: 150_000);
        visitor.Tap("OkButton");
        visitor.Wait(1);
        visitor.Tap("NewsButton");
        visitor.Await<SNSNewsWindow>();
        visitor.Wait(0.5f);
        visitor.Picture("open");
        visitor.Tap("CloseNewsButton");
        visitor.WaitUntil(() => Visitor.Find(nameof(SNSNewsWindow)) == null, "the news close");
        visitor.Wait(3);
    }
}
