using Engine;

namespace Synth;

/// <summary>
/// Makes WAV files. Music takes 4 bits a sample (IMA ADPCM), which nobody hears; the sharp edges of effects and voices would
/// suffer from that, so these short sounds keep 16.
/// </summary>
public static class WaveFile
{
    /// <summary>Bytes of a block for each channel: small enough that an error of one does not last.</summary>
    const int Block = 512;

    /// <summary>How a file begins: a step somewhere in the middle.</summary>
    const int FirstStep = 24;

    public static byte[] Make(Sound sound)
    {
        var file = new MemoryStream();
        var writer = new BinaryWriter(file);
        if (sound.IsMono) WritePlain(writer, sound.Left);
        else WritePacked(writer, [sound.Left, sound.Right]);
        return file.ToArray();
    }

    static void WritePlain(BinaryWriter writer, float[] samples)
    {
        WriteHeader(writer, 1, 1, Sound.Rate * 2, 2, 16, [], samples.Length * 2);
        foreach (var sample in samples) writer.Write((short)Whole(sample));
    }

    static void WritePacked(BinaryWriter writer, float[][] channels)
    {
        int length = channels[0].Length, frames = Adpcm.FramesIn(Block, 1), blocks = (length + frames - 1) / frames;
        var block = new byte[Block * channels.Length];
        WriteHeader(writer, 0x11, channels.Length, Sound.Rate * block.Length / frames, block.Length, 4, [2, (short)frames], blocks * block.Length, length);
        var steps = new int[channels.Length];
        Array.Fill(steps, FirstStep);
        for (var start = 0; start < length; start += frames)
        {
            Array.Clear(block);
            for (var channel = 0; channel < channels.Length; channel++)
                steps[channel] = Encode(channels[channel].AsSpan(start, Math.Min(frames, length - start)), block, channel, channels.Length, steps[channel]);
            writer.Write(block);
        }
    }

    /// <summary>Each code is the one that comes nearest. Gives the step with which the next block goes on.</summary>
    static int Encode(ReadOnlySpan<float> samples, byte[] block, int channel, int channels, int step)
    {
        var value = Whole(samples[0]);
        (block[channel * 4], block[channel * 4 + 1], block[channel * 4 + 2]) = ((byte)value, (byte)(value >> 8), (byte)step);
        for (var i = 1; i < samples.Length; i++)
        {
            var difference = Whole(samples[i]) - value;
            var code = Math.Min(7, Math.Abs(difference) * 4 / Adpcm.Size(step)) | (difference < 0 ? 8 : 0);
            value = Adpcm.Next(value, step, code);
            step = Adpcm.Move(step, code);
            var (word, digit) = ((i - 1) / 8, (i - 1) % 8);
            block[(channels + word * channels + channel) * 4 + digit / 2] |= (byte)(code << digit % 2 * 4);
        }
        return step;
    }

    static int Whole(float sample) => (int)Math.Clamp(MathF.Round(sample * 32767), short.MinValue, short.MaxValue);

    /// <param name="more">what the format needs besides</param>
    /// <param name="frames">for formats whose last block may be half empty</param>
    static void WriteHeader(BinaryWriter writer, short format, int channels, int bytesASecond, int block, short bits, short[] more, int size, int? frames = null)
    {
        var formatSize = 16 + more.Length * 2;
        writer.Write("RIFF"u8);
        writer.Write(4 + 8 + formatSize + (frames is null ? 0 : 12) + 8 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(formatSize);
        writer.Write(format);
        writer.Write((short)channels);
        writer.Write(Sound.Rate);
        writer.Write(bytesASecond);
        writer.Write((short)block);
        writer.Write(bits);
        foreach (var number in more) writer.Write(number);
        if (frames is { } count)
        {
            writer.Write("fact"u8);
            writer.Write(4);
            writer.Write(count);
        }
        writer.Write("data"u8);
        writer.Write(size);
    }
}
