/*
 * Holds one sound for playing and reads it from the bytes of a WAV file. Read walks the chunks,
 * checks the format and picks a constructor: PCM becomes samples at once, while IMA ADPCM keeps
 * its bytes and leaves each block to Decode. Both kinds give their length as Frames and
 * BlockFrames, so a player finds a frame by dividing its number by BlockFrames, and needs Decode
 * only when IsPacked is true.
 */
using System;
using System.Buffers.Binary;
using System.IO;

namespace Engine;

/// <summary>The samples of a WAV file: 16-bit PCM as they are, or IMA ADPCM that is decoded block by block while it plays.</summary>
sealed class WaveData
{
    readonly byte[] packed = [];
    readonly int blockSize;

    public WaveData(short[] samples, int channels, int rate)
    {
        (Samples, Channels, Rate) = (samples, channels, rate);
        Frames = BlockFrames = samples.Length / channels;
    }

    WaveData(byte[] packed, int blockSize, int frames, int channels, int rate)
    {
        (this.packed, this.blockSize, Channels, Rate) = (packed, blockSize, channels, rate);
        BlockFrames = Adpcm.FramesIn(blockSize, channels);
        var (whole, rest) = Math.DivRem(packed.Length, blockSize);
        // The count told by the file may exceed the bytes that are there, so the smaller one
        // holds. A shorter last block adds what its rest yields, and the product is a long so that
        // it cannot overflow.
        Frames = (int)Math.Min(frames, (long)whole * BlockFrames + Adpcm.FramesIn(rest, channels));
    }

    public int Channels { get; }

    public int Rate { get; }

    public int Frames { get; }

    /// <summary>Frames of a block; a sound that is not packed is one block.</summary>
    public int BlockFrames { get; }

    public bool IsPacked => blockSize > 0;

    /// <summary>Channels beside one another; empty if the sound is packed.</summary>
    public short[] Samples { get; } = [];

    /// <summary>Decodes a block of a packed sound.</summary>
    public void Decode(int index, Span<short> target)
    {
        // The last block may be shorter than the others, so the slice ends with the data.
        var start = index * blockSize;
        Adpcm.Decode(packed.AsSpan(start, Math.Min(blockSize, packed.Length - start)), Channels, target);
    }

    public static WaveData Read(byte[] file)
    {
        var data = file.AsSpan();
        if (data.Length < 12 || !data[..4].SequenceEqual("RIFF"u8) || !data[8..12].SequenceEqual("WAVE"u8)) throw new InvalidDataException("it is no WAV file");
        Span<byte> format = [], contents = [];
        var frames = int.MaxValue;
        for (var place = 12; place + 8 <= data.Length;)
        {
            // A size beyond the end is cut to the bytes left, so a truncated file still yields
            // what it has.
            var size = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(data[(place + 4)..]), data.Length - place - 8);
            var name = data.Slice(place, 4);
            var part = data.Slice(place + 8, size);
            if (name.SequenceEqual("fmt "u8)) format = part;
            else if (name.SequenceEqual("data"u8)) contents = part;
            else if (name.SequenceEqual("fact"u8) && size >= 4) frames = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(part), int.MaxValue);
            // Chunks start at even offsets: one of 5 bytes moves on by 8 + 5 + 1 = 14.
            place += 8 + size + (size & 1);
        }
        if (format.Length < 16) throw new InvalidDataException("it does not tell its format");
        int kind = Number(format), channels = Number(format[2..]), rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]), block = Number(format[12..]), bits = Number(format[14..]);
        if (channels is not (1 or 2) || rate is < 4000 or > 192000) throw new InvalidDataException($"{channels} channels at {rate} Hz cannot be played");
        // PCM is cut to whole frames: 10 bytes of stereo give 8, so 2 frames. The least block size
        // for ADPCM also keeps the constructor from dividing by zero.
        return (kind, bits) switch
        {
            (1, 16) => new WaveData(ToSamples(contents[..(contents.Length / (2 * channels) * (2 * channels))]), channels, rate),
            (0x11, 4) when block >= channels * 8 => new WaveData(contents.ToArray(), block, frames, channels, rate),
            _ => throw new InvalidDataException($"its format {kind} with {bits} bits is neither 16-bit PCM nor IMA ADPCM"),
        };
    }

    static int Number(ReadOnlySpan<byte> data) => BinaryPrimitives.ReadUInt16LittleEndian(data);

    static short[] ToSamples(ReadOnlySpan<byte> data)
    {
        var samples = new short[data.Length / 2];
        for (var i = 0; i < samples.Length; i++) samples[i] = BinaryPrimitives.ReadInt16LittleEndian(data[(i * 2)..]);
        return samples;
    }
}
