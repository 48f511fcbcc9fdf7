/*
 * Serves the pictures and sound of an AVI film from disk on request. The constructor checks the
 * file's head, then Read walks the nested parts once, noting size, frame rate, sound format and
 * the places of pictures and sound. ReadFrame and ReadSound later go straight to those places
 * through TryRead. The walk relies on the order within the file: a stream's header (strh) has to
 * come before its format (strf), and the sound's format before the sound.
 */
using System;
using System.Buffers.Binary;
using System.Collections.Generic;
using System.IO;
using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// A film: JPEG pictures and PCM sound in an AVI container, whatever the file is called. Only the places of the pictures
/// are kept in memory. May be used on any thread; a damaged file gives an <see cref="InvalidDataException"/> that names it.
/// </summary>
public sealed class VideoFile : IDisposable
{
    const int LargestSide = 8192;

    readonly SafeFileHandle file;
    readonly List<(long Place, int Size)> frames = [];
    readonly List<(long Place, int Size)> sounds = [];
    readonly string path;
    /// <summary>
    /// The kind of the stream header read last, such as "vids" or "auds". ReadFormat needs it to
    /// know what the strf part after it describes.
    /// </summary>
    string stream = "";

    public VideoFile(string path)
    {
        this.path = path;
        file = File.OpenHandle(path, options: FileOptions.RandomAccess);
        try
        {
            Span<byte> head = stackalloc byte[12];
            if (!TryRead(0, head) || Name(head) != "RIFF" || Name(head[8..]) != "AVI ") throw Damaged("it is no film");
            // Starts behind the 12 bytes of the head. The end is the real length of the file; the
            // size in the head is not used.
            Read(12, RandomAccess.GetLength(file), 0);
            // Width, Height and FrameRate are still 0 if their headers never came, so pictures
            // without headers are refused here, too.
            if (frames.Count == 0 || Width is <= 0 or > LargestSide || Height is <= 0 or > LargestSide || !(FrameRate is > 0 and < 1000)) throw Damaged("it has no pictures");
        }
        catch
        {
            // A constructor that throws leaves the caller nothing to dispose, so the handle is
            // closed here.
            file.Dispose();
            throw;
        }
    }

    public int Width { get; private set; }

    public int Height { get; private set; }

    public double FrameRate { get; private set; }

    public int FrameCount => frames.Count;

    /// <summary>0 for a silent film.</summary>
    public int SoundRate { get; private set; }

    public int SoundChannels { get; private set; }

    /// <summary>The JPEG file of a picture. Pictures may be empty: then the one before goes on.</summary>
    public byte[] ReadFrame(int index)
    {
        var (place, size) = frames[index];
        var data = new byte[size];
        if (!TryRead(place, data)) throw Damaged("it ends too early");
        return data;
    }

    /// <summary>All of the sound: 16 bits a sample, channels beside one another.</summary>
    public short[] ReadSound()
    {
        var total = 0L;
        foreach (var (_, size) in sounds) total += size;
        var samples = new byte[total];
        var filled = 0;
        foreach (var (place, size) in sounds)
        {
            if (!TryRead(place, samples.AsSpan(filled, size))) throw Damaged("it ends too early");
            filled += size;
        }
        // Two bytes make a sample; an odd byte at the very end is dropped. A silent film gives an
        // empty array.
        var result = new short[total / 2];
        for (var i = 0; i < result.Length; i++) result[i] = BinaryPrimitives.ReadInt16LittleEndian(samples.AsSpan(i * 2));
        return result;
    }

    public void Dispose() => file.Dispose();

    void Read(long place, long end, int depth)
    {
        Span<byte> head = stackalloc byte[12];
        while (place + 8 <= end && TryRead(place, head[..8]))
        {
            var name = Name(head);
            long size = BinaryPrimitives.ReadUInt32LittleEndian(head[4..]);
            // A part must end within the one around it. At the top level the limit is the file's
            // length, so a film cut off in the middle of a part fails here.
            if (place + 8 + size > end) throw Damaged($"its part \"{name}\" is too long");
            // A LIST has a four-letter kind before its inner parts, hence 12 instead of 8. The
            // depth limit bounds the recursion: a list inside four others is passed over.
            if (name == "LIST" && size >= 4 && depth < 4) Read(place + 12, place + 8 + size, depth + 1);
            else if (name == "strh" && size >= 32) ReadStream(place + 8);
            else if (name == "strf" && size >= 16) ReadFormat(place + 8);
            else if (name.EndsWith("dc", StringComparison.Ordinal) || name.EndsWith("db", StringComparison.Ordinal)) frames.Add((place + 8, (int)size));
            else if (name.EndsWith("wb", StringComparison.Ordinal) && SoundRate > 0) sounds.Add((place + 8, (int)size));
            // Parts start at even distances, so an odd size is followed by a filler byte: a size
            // of 5 moves on by 8 + 5 + 1 = 14.
            place += 8 + size + (size & 1);
        }
    }

    void ReadStream(long place)
    {
        Span<byte> data = stackalloc byte[32];
        if (!TryRead(place, data)) throw Damaged("it ends too early");
        stream = Name(data);
        if (stream != "vids") return;
        if (!Name(data[4..]).Equals("MJPG", StringComparison.OrdinalIgnoreCase)) throw Damaged($"its pictures are of the unknown kind \"{Name(data[4..])}\"");
        // Rate divided by scale: 30000 and 1001 give about 29.97. The 1.0 guards against a scale
        // of 0 and makes this a division of doubles.
        FrameRate = BinaryPrimitives.ReadUInt32LittleEndian(data[24..]) / Math.Max(BinaryPrimitives.ReadUInt32LittleEndian(data[20..]), 1.0);
    }

    void ReadFormat(long place)
    {
        Span<byte> data = stackalloc byte[16];
        if (!TryRead(place, data)) throw Damaged("it ends too early");
        // A negative height only says that rows run from the top down, so its sign is dropped.
        if (stream == "vids") (Width, Height) = (BinaryPrimitives.ReadInt32LittleEndian(data[4..]), Math.Abs(BinaryPrimitives.ReadInt32LittleEndian(data[8..])));
        if (stream != "auds") return;
        if (BinaryPrimitives.ReadInt16LittleEndian(data) != 1 || BinaryPrimitives.ReadInt16LittleEndian(data[14..]) != 16) throw Damaged("its sound is no 16-bit PCM");
        (SoundChannels, SoundRate) = (BinaryPrimitives.ReadInt16LittleEndian(data[2..]), BinaryPrimitives.ReadInt32LittleEndian(data[4..]));
    }

    bool TryRead(long place, Span<byte> target)
    {
        // One read may bring fewer bytes than asked for, so it repeats until the target is full; 0
        // bytes mean the end of the file. An empty target succeeds without reading, as for an
        // empty picture.
        while (target.Length > 0)
        {
            var count = RandomAccess.Read(file, target, place);
            if (count == 0) return false;
            target = target[count..];
            place += count;
        }
        return true;
    }

    /// <summary>
    /// Latin1 turns each byte into one character, so even a damaged name can be compared and put
    /// into a message.
    /// </summary>
    static string Name(ReadOnlySpan<byte> data) => Encoding.Latin1.GetString(data[..4]);

    InvalidDataException Damaged(string reason) => new($"The film {path} cannot be shown: {reason}.");
}
