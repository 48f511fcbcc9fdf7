/*
 * Writes an AVI file from front to back: the constructor lays down the headers, each Add appends a
 * picture and its sound, and Dispose goes back to fill in sizes and counts that are known only
 * then. Until Dispose has run, those fields hold 0. Header sizes are added up by hand, so a
 * changed header field also changes the sizes around it and the fixed places in Dispose.
 */
using System;
using System.IO;
using System.Text;

namespace Engine;

/// <summary>Writes a film that <see cref="VideoFile"/> reads, and most players, too. One part of the sound goes with each picture.</summary>
public sealed class VideoWriter : IDisposable
{
    readonly BinaryWriter writer;
    readonly long movie;
    int frames;

    public VideoWriter(string path, int width, int height, int framesPerSecond, int soundRate = 0, int soundChannels = 0)
    {
        writer = new BinaryWriter(File.Create(path));
        var sounds = soundRate > 0;
        Begin("RIFF", 0, "AVI ");
        // 4 for the kind, 64 for avih (8 + 56), 124 for the picture stream (8 + 116) and 102 for
        // the sound stream (8 + 94).
        Begin("LIST", 4 + 64 + 124 + (sounds ? 102 : 0), "hdrl");
        Begin("avih", 56);
        Numbers(1_000_000 / framesPerSecond, 0, 0, 0x100, 0, 0, sounds ? 2 : 1, 0, width, height, 0, 0, 0, 0);
        Begin("LIST", 116, "strl");
        Begin("strh", 56, "vids");
        Tag("MJPG");
        Numbers(0, 0, 0, 1, framesPerSecond, 0, 0, 0, -1, 0, 0, height << 16 | width);
        Begin("strf", 40);
        Numbers(40, width, height, 24 << 16 | 1);
        Tag("MJPG");
        Numbers(width * height * 3, 0, 0, 0, 0);
        if (sounds)
        {
            Begin("LIST", 94, "strl");
            Begin("strh", 56, "auds");
            Numbers(0, 0, 0, 0, 1, soundRate, 0, 0, 0, -1, soundChannels * 2, 0, 0);
            Begin("strf", 18);
            Numbers(soundChannels << 16 | 1, soundRate, soundRate * soundChannels * 2, 16 << 16 | soundChannels * 2);
            writer.Write((short)0);
        }
        movie = writer.BaseStream.Position;
        Begin("LIST", 0, "movi");
    }

    /// <param name="jpeg">The picture as a JPEG file.</param>
    /// <param name="sound">What is heard while it shows.</param>
    public void Add(ReadOnlySpan<byte> jpeg, ReadOnlySpan<short> sound = default)
    {
        frames++;
        Begin("00dc", jpeg.Length);
        writer.Write(jpeg);
        // The filler byte is not counted in the part's size; VideoFile.Read steps over it. Sound
        // needs none, as two bytes a sample are always even.
        if ((jpeg.Length & 1) != 0) writer.Write((byte)0);
        if (sound.IsEmpty) return;
        Begin("01wb", sound.Length * 2);
        foreach (var sample in sound) writer.Write(sample);
    }

    public void Dispose()
    {
        var end = writer.BaseStream.Position;
        // A size leaves out the 8 bytes of its own name and size field, here and for the movi list
        // below.
        Patch(4, end - 8);
        Patch(movie + 4, end - movie - 8);
        // Both places hold the number of pictures: 48 lies 16 bytes into avih, whose content
        // starts at 32, and 140 lies 32 bytes into the picture's strh, whose content starts at
        // 108.
        Patch(48, frames);
        Patch(140, frames);
        writer.Dispose();
    }

    void Patch(long place, long value)
    {
        writer.BaseStream.Position = place;
        writer.Write((uint)value);
    }

    /// <summary>
    /// The size counts the content with its kind, but neither the 8 bytes written before it nor a
    /// filler byte.
    /// </summary>
    void Begin(string name, int size, string kind = "")
    {
        Tag(name);
        writer.Write(size);
        Tag(kind);
    }

    void Tag(string name) => writer.Write(Encoding.ASCII.GetBytes(name));

    void Numbers(params ReadOnlySpan<int> values)
    {
        foreach (var value in values) writer.Write(value);
    }
}
