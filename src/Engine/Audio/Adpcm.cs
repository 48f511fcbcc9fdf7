using System;
using System.Buffers.Binary;

namespace Engine;

/// <summary>
/// IMA ADPCM as WAV files hold it: 4 bits a sample, in blocks that can be read on their own. A block begins with the first
/// sample and the step of each channel; then the channels take turns with 8 samples each.
/// </summary>
public static class Adpcm
{
    public const int LastStep = 88;

    static readonly int[] steps = MakeSteps();

    /// <summary>The step for the next sample.</summary>
    public static int Move(int step, int code) => Math.Clamp(step + ((code & 7) < 4 ? -1 : ((code & 7) - 3) * 2), 0, LastStep);

    /// <summary>How large a step is, in sample values.</summary>
    public static int Size(int step) => steps[step];

    /// <summary>The next sample, from the one before.</summary>
    public static int Next(int sample, int step, int code)
    {
        var size = steps[step];
        var change = size >> 3;
        if ((code & 4) != 0) change += size;
        if ((code & 2) != 0) change += size >> 1;
        if ((code & 1) != 0) change += size >> 2;
        return Math.Clamp((code & 8) != 0 ? sample - change : sample + change, short.MinValue, short.MaxValue);
    }

    /// <summary>Frames that a block of this size holds.</summary>
    public static int FramesIn(int bytes, int channels) => bytes < channels * 4 ? 0 : 1 + (bytes / channels - 4) / 4 * 8;

    /// <summary>Samples beside one another, as many as the block and the target have.</summary>
    public static void Decode(ReadOnlySpan<byte> block, int channels, Span<short> target)
    {
        var frames = Math.Min(FramesIn(block.Length, channels), target.Length / channels);
        for (var channel = 0; channel < channels; channel++)
        {
            var head = block[(channel * 4)..];
            int sample = BinaryPrimitives.ReadInt16LittleEndian(head), step = Math.Min((int)head[2], LastStep);
            if (frames > 0) target[channel] = (short)sample;
            for (var frame = 1; frame < frames; frame++)
            {
                var (word, digit) = ((frame - 1) / 8, (frame - 1) % 8);
                var code = block[(channels + word * channels + channel) * 4 + digit / 2] >> (digit % 2 * 4) & 15;
                sample = Next(sample, step, code);
                step = Move(step, code);
                target[frame * channels + channel] = (short)sample;
            }
        }
    }

    static int[] MakeSteps()
    {
        // Each step is a tenth larger than the one before; these are the format's own roundings of that.
        return
        [
            7, 8, 9, 10, 11, 12, 13, 14, 16, 17, 19, 21, 23, 25, 28, 31, 34, 37, 41, 45, 50, 55, 60, 66, 73, 80, 88, 97, 107, 118,
            130, 143, 157, 173, 190, 209, 230, 253, 279, 307, 337, 371, 408, 449, 494, 544, 598, 658, 724, 796, 876, 963, 1060, 1166,
            1282, 1411, 1552, 1707, 1878, 2066, 2272, 2499, 2749, 3024, 3327, 3660, 4026, 4428, 4871, 5358, 5894, 6484, 7132, 7845,
            8630, 9493, 10442, 11487, 12635, 13899, 15289, 16818, 18500, 20350, 22385, 24623, 27086, 29794, 32767,
        ];
    }
}
