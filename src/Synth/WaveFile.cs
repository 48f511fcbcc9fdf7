using Engine;

namespace Synth;

/// <summary>Makes WAV files with IMA ADPCM: 4 bits a sample, which almost every program can play.</summary>
public static class WaveFile
{
    /// <summary>Bytes of a block for each channel: small enough that an error of one does not last.</summary>
    const int Block = 512;

    /// <summary>How a file begins: a step somewhere in the middle.</summary>
    const int FirstStep = 24;

    public static byte[] Pack(Sound sound)
    {
        float[][] channels = [.. sound.Channels];
        int frames = Adpcm.FramesIn(Block, 1), blocks = (sound.Length + frames - 1) / frames;
        var file = new MemoryStream();
        var writer = new BinaryWriter(file);
        WriteHeader(writer, channels.Length, frames, sound.Length, blocks * Block * channels.Length);
        var steps = new int[channels.Length];
        Array.Fill(steps, FirstStep);
        var block = new byte[Block * channels.Length];
        for (int start = 0; start < sound.Length; start += frames)
        {
            Array.Clear(block);
            for (int channel = 0; channel < channels.Length; channel++)
                steps[channel] = Encode(channels[channel].AsSpan(start, Math.Min(frames, sound.Length - start)), block, channel, channels.Length, steps[channel]);
            writer.Write(block);
        }
        return file.ToArray();
    }

    /// <summary>Each code is the one that comes nearest. Gives the step with which the next block goes on.</summary>
    static int Encode(ReadOnlySpan<float> samples, byte[] block, int channel, int channels, int step)
    {
        int value = Whole(samples[0]);
        (block[channel * 4], block[channel * 4 + 1], block[channel * 4 + 2]) = ((byte)value, (byte)(value >> 8), (byte)step);
        for (int i = 1; i < samples.Length; i++)
        {
            int difference = Whole(samples[i]) - value;
            int code = Math.Min(7, Math.Abs(difference) * 4 / Adpcm.Size(step)) | (difference < 0 ? 8 : 0);
            value = Adpcm.Next(value, step, code);
            step = Adpcm.Move(step, code);
            (int word, int digit) = ((i - 1) / 8, (i - 1) % 8);
            block[(channels + word * channels + channel) * 4 + digit / 2] |= (byte)(code << digit % 2 * 4);
        }
        return step;
    }

    static int Whole(float sample) => (int)Math.Clamp(MathF.Round(sample * 32767), short.MinValue, short.MaxValue);

    static void WriteHeader(BinaryWriter writer, int channels, int blockFrames, int frames, int size)
    {
        writer.Write("RIFF"u8);
        writer.Write(size + 52);
        writer.Write("WAVEfmt "u8);
        writer.Write(20);
        writer.Write((short)0x11);
        writer.Write((short)channels);
        writer.Write(Sound.Rate);
        writer.Write(Sound.Rate * Block / blockFrames * channels);
        writer.Write((short)(Block * channels));
        writer.Write((short)4);
        writer.Write((short)2);
        writer.Write((short)blockFrames);
        writer.Write("fact"u8);
        writer.Write(4);
        writer.Write(frames);
        writer.Write("data"u8);
        writer.Write(size);
    }
}
