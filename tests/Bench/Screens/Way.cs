using System;

namespace Bench.Screens;

/// <summary>How a screen is opened.</summary>
/// <param name="Screen">Its root.</param>
/// <param name="Open">Calls for it; what happens next is measured.</param>
/// <param name="View">Which of its views, if there are several.</param>
/// <param name="Before">Where the player stands when he calls for it; null is the town.</param>
sealed record Way(Type Screen, Action Open, string View = "", Action? Before = null)
{
    public string Name => View.Length > 0 ? $"{Screen.Name}, {View}" : Screen.Name;
}
