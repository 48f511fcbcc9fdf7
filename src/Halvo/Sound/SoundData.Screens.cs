using System;
using Ardun;
using Halvo.Models.Data;

namespace Halvo;

public static partial class SoundData
{
    /// <summary>The music that belongs to a screen, as its layout says.</summary>
    public static void PlayBgm(Type sceneType)
    {
        Debug.Log(sceneType.FullName);
        var screen = SceneRoot.About(sceneType);
        if (screen is { playsFactionMusic: true }) Play(FactionMusic());
        else if (screen is { music: { } music }) Play(music);
        else Debug.Assert(false, "Undefined Scene Type.");
    }

    /// <summary>Whoever has no faction hears the music of the home screen.</summary>
    static Bgm FactionMusic() => FactionData.Get(MyUserData.Instance?.user?.factionId ?? 0)?.bgm ?? Bgm.MyPage;
}
