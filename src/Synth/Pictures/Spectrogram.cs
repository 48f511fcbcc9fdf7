/*
 * Draws a sound column by column: a window of samples around the column's moment goes through
 * Spectrum.Of, and DrawColumn turns the result into colours. Pitch runs logarithmically, so each
 * octave gets the same height.
 */
namespace Synth.Pictures;

/// <summary>Time from left to right, low to high from the bottom, loud is bright.</summary>
public static class Spectrogram
{
    const double Lowest = 40, Highest = 16000, Range = 80;
    static readonly uint[] Colours = [0x000000, 0x1b1040, 0x5a1a78, 0xb02a6a, 0xf0603a, 0xffb030, 0xffffe0];

    public static void Draw(Picture picture, Sound sound, int top, int height)
    {
        // Short sounds need sharp times, long ones sharp pitches.
        var size = sound.Seconds < 3 ? 1024 : 4096;
        var window = new float[size];
        for (var x = 0; x < picture.Width; x++)
        {
            // The product can exceed an int, hence the long.
            var middle = (int)((long)x * sound.Length / picture.Width);
            for (var i = 0; i < size; i++)
            {
                // The window is centred, and what reaches beyond the sound counts as silence.
                var at = middle - size / 2 + i;
                window[i] = at >= 0 && at < sound.Length ? (sound.Left[at] + sound.Right[at]) / 2 : 0;
            }
            DrawColumn(picture, Spectrum.Of(window), x, top, height);
        }
    }

    static void DrawColumn(Picture picture, float[] spectrum, int x, int top, int height)
    {
        for (var y = 0; y < height; y++)
        {
            // A row shows the loudest bin between its edges; low rows are narrower than a bin and
            // still read one, as the loop includes the upper edge.
            double low = Bin(spectrum, y + 1, height), high = Bin(spectrum, y, height);
            float peak = 0;
            for (var i = (int)low; i <= (int)high && i < spectrum.Length; i++) peak = Math.Max(peak, spectrum[i]);
            picture.Set(x, top + y, Colour((Sound.ToDecibels(peak) + Range) / Range));
        }
    }

    /// <summary>
    /// Row 0 is 16000 Hz and the bottom edge 40 Hz, so half way up lies 800 Hz.
    /// </summary>
    static double Bin(float[] spectrum, int y, int height) =>
        Lowest * Math.Pow(Highest / Lowest, 1 - (double)y / height) * 2 * spectrum.Length / Sound.Rate;

    static uint Colour(double share)
    {
        // Staying below 1 keeps index + 1 inside the table. At -40 decibels the share is 0.5 and
        // the place 3, exactly the fourth colour.
        var place = Math.Clamp(share, 0, 0.999) * (Colours.Length - 1);
        var index = (int)place;
        var part = place - index;
        uint result = 0;
        for (var shift = 0; shift < 24; shift += 8)
            result |= (uint)(((Colours[index] >> shift & 255) * (1 - part)) + ((Colours[index + 1] >> shift & 255) * part)) << shift;
        return result;
    }
}
