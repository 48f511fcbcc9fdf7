using System.IO;
using System.Runtime.InteropServices;
using Engine;
using SkiaSharp;

namespace Tour.Stops.Engine;

/// <summary>Films a blow on the board and shows the film.</summary>
public sealed class EngineVideoStop : SampleStop
{
    const int Width = 728, Height = 410, Rate = 15;

    public override string Name => "engine-video";

    public override void Run(Visitor visitor)
    {
        var path = Path.Combine(visitor.DataFolder, "fight.film");
        var board = visitor.Show("Engine/Board");
        using (var film = new VideoWriter(path, Width, Height, Rate))
            for (var i = 0; i < Rate; i++)
            {
                film.Add(ToJpeg(visitor.Host.Capture()));
                visitor.Wait(1f / Rate);
            }
        board.Destroy();

        var player = visitor.Show("Engine/Video").Get<VideoPage>()!.Player;
        player.Path = path;
        player.Play();
        visitor.WaitUntil(() => player.Frame == 7, "half of the film has passed");
    }

    static byte[] ToJpeg(Pixels pixels)
    {
        using var whole = new SKBitmap(new SKImageInfo(pixels.Width, pixels.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        pixels.Flip();
        MemoryMarshal.AsBytes<Color32>(pixels.Data).CopyTo(whole.GetPixelSpan());
        using var small = whole.Resize(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque), new SKSamplingOptions(SKCubicResampler.Mitchell));
        using var data = small.Encode(SKEncodedImageFormat.Jpeg, 90);
        return data.ToArray();
    }
}
