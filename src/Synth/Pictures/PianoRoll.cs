/*
 * Paints a score into a band of a picture, from the background through bar, octave and section
 * lines to the notes, each covering what was painted before.
 */
using Synth.Music;

namespace Synth.Pictures;

/// <summary>The notes of a tune, one colour a part; drums below.</summary>
public static class PianoRoll
{
    static readonly uint[] Colours = [0xffd21f, 0xe71858, 0x16c2e0, 0x8be36b, 0xd58bff, 0xf57a18, 0xfffbef, 0x5c8cff, 0xff9fb0, 0x9aa0a8];

    const int Lowest = 28;

    public static void Draw(Picture picture, Score score, int top, int height)
    {
        const int row = 4;
        picture.Fill(0, top, picture.Width, height, 0x16121c);
        int X(double beat) => (int)(beat / score.Beats * picture.Width);
        // The lowest pitch lies 90 points above the bottom, which leaves room for the drums; pitch
        // 60 lies 32 * 4 higher, at 218.
        int Y(int pitch) => top + height - 90 - (pitch - Lowest) * row;
        for (double beat = 0; beat < score.Beats; beat += score.Tune.Beats) picture.Fill(X(beat), top, 1, height, 0x2b2435);
        for (var pitch = 36; pitch < 100; pitch += 12) picture.Fill(0, Y(pitch), picture.Width, 1, 0x2b2435);
        foreach (var (beat, _) in score.Sections) picture.Fill(X(beat), top, 2, height, 0x8a7fa0);
        // A drum's place in order of first appearance decides its row, 6 points a row upwards.
        string[] drums = [.. score.Notes.Where(note => note.Drum is not null).Select(note => note.Drum!).Distinct()];
        foreach (var note in score.Notes)
        {
            var colour = Colours[score.Tune.Parts.IndexOf(note.Part) % Colours.Length];
            var x = X(note.Beat);
            if (note.Drum is { } drum) picture.Fill(x, top + height - 8 - Array.IndexOf(drums, drum) * 6, 2, note.Force > 0.5 ? 5 : 2, colour);
            else picture.Fill(x, Y(note.Pitch), Math.Max(2, X(note.End) - x - 1), row - 1, colour);
        }
    }
}
