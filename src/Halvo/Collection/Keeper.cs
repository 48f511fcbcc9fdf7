using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Kohaku and her shop, as all of these screens show them.</summary>
static class Keeper
{
    public const int NpcId = 9003;

    const string Place = "adventure_background_collection_indoor";

    /// <summary>A screen without its background is better than none.</summary>
    public static void LoadBackground(Image image, Action onComplete) => image.ShowPlace(Place).OnCompleted(_ => onComplete());

    /// <summary>Goes to another screen. If that does not open, the present one has to come back.</summary>
    public static void Leave(SceneManager scenes, SceneRoot present, Action change, Action comeBack)
    {
        change();
        if (scenes.isChanging) scenes.AddOnFinishLoadingOnce(() =>
        {
            if (scenes.isCanceledLoading && !present.IsGone()) comeBack();
        });
        else if (!present.IsGone()) comeBack();
    }

    /// <summary>Says one of the lines that she has for a place.</summary>
    public static void Say(this SerifBalloon balloon, string sceneName, CharacterImage? face)
    {
        balloon.SetSerif(NpcWordsMasterData.GetData(sceneName, NpcId));
        balloon.Show().OnComplete(() => balloon.Play(face, NpcId));
    }
}
