using Engine;

namespace Halvo.Desktop;

/// <summary>Gives the window its sign once the first picture stands: nobody waits for it.</summary>
internal sealed class WindowIcon() : FramePart(FramePhase.Present)
{
    const int Size = 128;

    bool isDone;

    public override void Step(EngineHost host)
    {
        if (isDone || World.Find<SplashAnimation>() is not { isPlaying: true }) return;
        isDone = true;
        if (Assets.Load<Sprite>("App/Title/icon") is not { } sign) return;
        var picture = new RenderTexture(Size, Size);
        picture.Clear(Color.Clear);
        picture.Draw(sign.Texture, new Area(0, 0, Size, Size), sign.Uv);
        host.SetIcon(picture.Read());
        picture.Destroy();
    }
}
