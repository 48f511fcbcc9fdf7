using System;
using Halvo.Models.Data;

namespace Halvo;

public static class ScreenMusic
{
    extension(SoundData)
    {
        /// <summary>The music that belongs to a screen, as its layout says.</summary>
        public static void PlayBgm(Type sceneType)
        {
            Debug.Log(sceneType.FullName);
            var screen = SceneRoot.About(sceneType);
            if (screen is { playsFactionMusic: true }) SoundData.Play(OfFaction());
            else if (screen is { music: { } music }) SoundData.Play(music);
            else Debug.Assert(false, "Undefined Scene Type.");
        }
    }

    /// <summary>Whoever has no faction hears the music of the home screen.</summary>
    static SoundData.Bgm OfFaction() => FactionData.Get(MyUserData.Instance?.user?.factionId ?? 0)?.bgm ?? SoundData.Bgm.MyPage;
}
