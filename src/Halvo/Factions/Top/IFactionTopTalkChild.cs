using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A screen that the faction's home opens on top of itself.</summary>
public interface IFactionTopTalkChild
{
    /// <summary>The home has made room.</summary>
    void Show();

    /// <summary>Ends what is still going on, then lets the home go on.</summary>
    void BackButton(Action onBack);
}

/// <summary>Shows what can still be given to spots.</summary>
public interface IEnhancePopupScene
{
    /// <param name="spot">The spot that has changed, if one has.</param>
    void RefreshUserEnhanceData(SeasonSpotData? spot);

    /// <summary>A ruby leaves the purse.</summary>
    void PunchRuby();

    static IEnumerable<IEnhancePopupScene> Shown(SceneManager scenes) => scenes.EnumerateActiveScenes().OfType<IEnhancePopupScene>();

    /// <summary>Tells all screens that show the player's rubies.</summary>
    static void RefreshAll(SceneManager scenes, SeasonSpotData? spot)
    {
        foreach (var screen in Shown(scenes)) screen.RefreshUserEnhanceData(spot);
    }
}
