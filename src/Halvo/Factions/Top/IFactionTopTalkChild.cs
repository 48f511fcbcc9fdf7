using System;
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
}
