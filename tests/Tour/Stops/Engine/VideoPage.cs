using Engine;

namespace Tour.Stops.Engine;

/// <summary>A film on the big screen of the street, with its gauge.</summary>
public sealed class VideoPage : Component
{
    [Layout] readonly RawImage screen = null!;
    [Layout] readonly Image gauge = null!;
    [Layout] readonly Text clock = null!;
    [Layout] readonly VideoPlayer player = null!;

    public VideoPlayer Player => player;

    protected override void OnUpdate()
    {
        if (!player.IsPrepared) return;
        screen.Texture = player.Texture;
        gauge.Fill = (player.Frame + 1f) / player.FrameCount;
        clock.Value = $"{player.Frame / player.FrameRate:0.0} / {player.FrameCount / player.FrameRate:0.0} 秒";
    }
}
