/*
 * Steps a picture through the nine sprites by elapsed time, looping until Stop hides it. Play
 * shows the first frame at once, then OnUpdate carries the fractional frame on.
 */
using Engine;

namespace Halvo;

/// <summary>A fire of nine drawn frames in one colour.</summary>
public class MonochromeFire : Component, IUiComponent
{
    const int Frames = 9;
    const float FrameRate = 30;

    [Layout("image")] Image picture = null!;
    [Layout("asset")] SpriteArrayAsset? fire = new();

    float frame;
    bool isPlaying;

    public bool IsDisposed => fire == null;

    public Sprite? currentSprite => fire?[(int)frame];

    /// <summary>
    /// Afterwards Play and OnUpdate return early, while Stop still works because it touches only
    /// the picture.
    /// </summary>
    public virtual void Dispose() => fire = null;

    /// <summary>Burns from its first frame until it is stopped.</summary>
    public virtual void Play(Color color)
    {
        if (IsDisposed) return;
        picture.Color = color;
        frame = 0;
        isPlaying = true;
        picture.Enabled = true;
        picture.Sprite = currentSprite;
    }

    public virtual void Stop()
    {
        picture.Enabled = false;
        isPlaying = false;
    }

    protected override void OnUpdate()
    {
        if (!isPlaying || IsDisposed) return;
        picture.Sprite = currentSprite;
        // The remainder keeps the overshoot and the index within 0 to 8: 8.9 plus 0.5 becomes 0.4.
        frame = (frame + FrameRate * Time.Delta) % Frames;
    }
}
