using System.Linq;
using Halvo;

namespace Tour.Stops.Results;

/// <summary>What a board that was cut short may have left running.</summary>
static class Aftermath
{
    /// <summary>The effect that plays on and on, if there is one.</summary>
    public static string? LoopingSound => Enumerable.Range(0, SoundManager.Current!.seVoiceChannelCount).Select(static i => SoundManager.Current!.GetSeVoiceChannelState(i)).FirstOrDefault(static channel => channel is { isPlaying: true, isLoop: true }).name;

    public static void Check(string when)
    {
        if (LoopingSound is { } sound) throw new TourException($"{when}: {sound} plays on.");
        if (Visitor.IsShieldUp()) throw new TourException($"{when}: a shield stays up.");
    }
}
