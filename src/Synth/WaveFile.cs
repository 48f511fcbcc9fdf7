using Engine;

namespace Synth;

/// <summary>
/// Makes WAV files. Music takes 4 bits a sample (IMA ADPCM), which leaves a faint rustle above its highest notes; the sharp edges
/// of effects and voices would suffer from that, so these short sounds keep 16.
/// </summary>
public static class WaveFile
{
    /// <summary>Bytes of a block for each channel: small enough that an error of one does not last.</summary>
    const int Block = 512;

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
        foreach (var sample in samples) writer.Write((short)AdpcmEncoder.Whole(sample));
    }

    static void WritePacked(BinaryWriter writer, float[][] channels)
    {
        int length = channels[0].Length, frames = Adpcm.FramesIn(Block, 1), blocks = (length + frames - 1) / frames;
        var block = new byte[Block * channels.Length];
        WriteHeader(writer, 0x11, channels.Length, Sound.Rate * block.Length / frames, block.Length, 4, [2, (short)frames], blocks * block.Length, length);
        AdpcmEncoder[] encoders = [.. channels.Select(_ => new AdpcmEncoder())];
        for (var start = 0; start < length; start += frames)
        {
            Array.Clear(block);
            for (var channel = 0; channel < channels.Length; channel++)
                Encode(encoders[channel], channels[channel].AsSpan(start, Math.Min(frames, length - start)), block, channel, channels.Length);
            writer.Write(block);
        }
    }

    static void Encode(AdpcmEncoder encoder, ReadOnlySpan<float> samples, byte[] block, int channel, int channels)
    {
        var (first, step, codes) = encoder.Encode(samples);
        (block[channel * 4], block[channel * 4 + 1], block[channel * 4 + 2]) = ((byte)first, (byte)(first >> 8), (byte)step);
        for (var i = 0; i < codes.Length; i++)
        {
            var (word, digit) = (i / 8, i % 8);
            block[(channels + word * channels + channel) * 4 + digit / 2] |= (byte)(codes[i] << digit % 2 * 4);
        }
    }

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
