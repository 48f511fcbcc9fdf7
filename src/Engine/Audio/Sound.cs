using System;

namespace Engine;

/// <summary>Something that can be heard. Many sources may play it at once.</summary>
public sealed class Sound : EngineObject
{
    /// <param name="samples">16 bits a sample, channels beside one another</param>
    public Sound(string name, short[] samples, int channels, int rate) : this(name, new WaveData(samples, channels, rate))
    {
    }

    internal Sound(string name, WaveData data)
    {
        Name = name;
        Data = data;
    }

    /// <summary>In seconds.</summary>
    public float Length => (float)Data.Frames / Data.Rate;

    /// <summary>Samples of one channel.</summary>
    public int SampleCount => Data.Frames;

    public int Channels => Data.Channels;

    /// <summary>Samples a second.</summary>
    public int Rate => Data.Rate;

    internal WaveData Data { get; }

    /// <summary>Reads a WAV file: 16-bit PCM or IMA ADPCM.</summary>
    public static Sound Read(string name, byte[] file) => new(name, WaveData.Read(file));

    /// <summary>All samples, channels beside one another.</summary>
    public short[] Decode()
    {
        if (!Data.IsPacked) return Data.Samples;
        var all = new short[Data.Frames * Data.Channels];
        var size = Data.BlockFrames * Data.Channels;
        for (var start = 0; start < all.Length; start += size) Data.Decode(start / size, all.AsSpan(start, Math.Min(size, all.Length - start)));
        return all;
    }
}
