using System;
using System.Linq;
using Engine;
using Halvo;

namespace Tour.Stops.Tutorial;

/// <summary>Reads whatever is said before he taps, and nobody may give him more than two lines at once.</summary>
sealed class Reader(float secondsALine)
{
    const int MostLines = 2;

    string last = "";
    double since;

    /// <summary>He has not finished what stands there now.</summary>
    public bool IsReading()
    {
        var words = World.FindAll<Text>().FirstOrDefault(static text => text.Object.ActiveInHierarchy && text.Value.Length > 0 && IsSpeech(text));
        if (words == null) return false;
        if (last.Length == 0 || !words.Value.StartsWith(last, StringComparison.Ordinal)) since = Time.Now;
        last = words.Value;
        if (words.LineCount > MostLines) throw new TourException($"{words.LineCount} lines at once: {words.Value}");
        return Time.Now - since < words.LineCount * secondsALine;
    }

    static bool IsSpeech(Text text) => text.Object.GetAbove<StoryAdvMessageBase>() != null
        || text.Object.Name == "Serif" && text.Object.GetAbove<SerifBalloon>() is { } balloon && balloon.Object.Get<CanvasGroup>() is not { Alpha: < 0.5f };
}
