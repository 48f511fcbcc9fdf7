using Engine;

namespace Halvo;

/// <summary>The music steps back during a show and comes again after it, also when the screen has gone by then.</summary>
public static class GachaMusic
{
    const double Seconds = 0.5;
    const float Quiet = 0.25f;

    static float? usual;
    static Tween? moving;

    static GachaMusic() => EngineHost.Reset += () => (usual, moving) = (null, null);

    public static void Lower()
    {
        if (SoundManager.Current is not { } sound) return;
        usual ??= sound.bgmControllRate;
        Move(sound, usual.Value * Quiet);
    }

    public static void Restore(double delay = 0)
    {
        if (SoundManager.Current is not { } sound || usual is not { } rate) return;
        Move(sound, rate).Delay(delay).OnComplete(() => usual = null);
    }

    static Tween Move(SoundManager sound, float rate)
    {
        moving?.Kill();
        return moving = Tweens.To(() => sound.bgmControllRate, value => sound.bgmControllRate = value, rate, Seconds);
    }
}
