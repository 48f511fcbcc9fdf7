using System;
using System.Buffers;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// One container of assets, built in or downloaded. Opening reads only the index; contents are read when asked for.
/// All members may be used from any thread. A damaged file gives an <see cref="InvalidDataException"/> that names it.
/// </summary>
public sealed class PackFile : IDisposable
{
    readonly SafeFileHandle file;
    readonly Dictionary<string, PackEntry> byPath;

    public string FilePath { get; }

    /// <summary>Everything that has a name, in stored order, without the pages.</summary>
    public IReadOnlyList<PackEntry> Entries { get; }

    /// <summary>The shared pixels that <see cref="PictureInfo.Page"/> counts.</summary>
    public IReadOnlyList<PackEntry> Pages { get; }

    PackFile(string path, SafeFileHandle file)
    {
        FilePath = path;
        this.file = file;
        var all = ReadIndex();
        Pages = all.Where(entry => entry.Kind == PackKind.Page).ToArray();
        Entries = all.Where(entry => entry.Kind != PackKind.Page).ToArray();
        byPath = new(Entries.Count, StringComparer.Ordinal);
        foreach (var entry in Entries)
            if (!byPath.TryAdd(entry.Path, entry))
                throw Damaged($"{entry.Path} occurs twice");
        foreach (var entry in Entries)
        {
            CheckPlace(entry);
            foreach (var part in entry.Parts)
                CheckPlace(part);
        }
    }

    public static PackFile Open(string path)
    {
        var file = File.OpenHandle(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete, FileOptions.RandomAccess);
        try
        {
            return new PackFile(path, file);
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    /// <summary>The entry with exactly this path, extension included.</summary>
    public PackEntry? Find(string path) => byPath.GetValueOrDefault(path);

    public byte[] Read(PackEntry entry)
    {
        var contents = new byte[entry.Size];
        Read(entry, contents);
        return contents;
    }

    /// <summary>The contents as they are stored, to be written into another pack.</summary>
    public PackBlob ReadBlob(PackEntry entry)
    {
        var stored = new byte[entry.StoredSize];
        ReadStored(entry, stored);
        return new(entry.Coding, entry.Size, entry.Checksum, stored);
    }

    /// <summary>The pixels of a picture, to be taken row after row.</summary>
    internal PixelRows ReadRows(PackEntry entry)
    {
        using IMemoryOwner<byte> stored = new NativeBytes(entry.StoredSize);
        ReadStored(entry, stored.Memory.Span);
        return new PixelRows(new(entry.Coding, entry.Size, entry.Checksum, stored.Memory));
    }

    public string ReadText(PackEntry entry) => Encoding.UTF8.GetString(Read(entry)).TrimStart('\uFEFF');

    /// <summary>
    /// Reads the contents into <paramref name="target"/>, which must hold <see cref="PackEntry.Size"/> bytes.
    /// Pictures and pages are rows from the top, 4 bytes a pixel: red, green, blue, alpha, premultiplied.
    /// </summary>
    public void Read(PackEntry entry, Span<byte> target)
    {
        target = target[..entry.Size];
        if (entry.Coding == PackCoding.Plain)
        {
            ReadStored(entry, target);
            return;
        }
        using IMemoryOwner<byte> stored = new NativeBytes(entry.StoredSize);
        ReadStored(entry, stored.Memory.Span);
        try
        {
            new PackBlob(entry.Coding, entry.Size, entry.Checksum, stored.Memory).Unpack(target);
        }
        catch (InvalidDataException)
        {
            throw Damaged($"{entry.Path} cannot be unpacked");
        }
    }

    public void Dispose() => file.Dispose();

    void ReadStored(PackEntry entry, Span<byte> target)
    {
        ReadFully(entry.Offset, target);
        if (DataChecksum.Of(target) != entry.Checksum)
            throw Damaged($"{entry.Path} has changed");
    }

    void ReadFully(long offset, Span<byte> target)
    {
        while (target.Length > 0)
        {
            var count = RandomAccess.Read(file, target, offset);
            if (count == 0)
                throw Damaged("it ends too early");
            target = target[count..];
            offset += count;
        }
    }

    PackEntry[] ReadIndex()
    {
        Span<byte> header = stackalloc byte[PackIndex.HeaderSize];
        ReadFully(0, header);
        if (!header.StartsWith(PackIndex.Mark))
            throw Damaged("it is no pack of this version");
        var place = BitConverter.ToInt64(header[8..]);
        var length = BitConverter.ToInt32(header[16..]);
        if (length < 0 || place < PackIndex.HeaderSize || place != RandomAccess.GetLength(file) - length)
            throw Damaged("it is not complete");
        var index = new byte[length];
        ReadFully(place, index);
        if (DataChecksum.Of(index) != BitConverter.ToUInt32(header[20..]))
            throw Damaged("its index has changed");
        try
        {
            return PackIndex.Read(index, place);
        }
        catch (Exception error) when (error is IOException or FormatException or ArgumentException or InvalidDataException)
        {
            throw Damaged(error.Message);
        }
    }

    void CheckPlace(PackEntry entry)
    {
        if (entry.Picture is not { Page: >= 0 } picture)
            return;
        var page = picture.Page < Pages.Count ? Pages[picture.Page].Picture : null;
        if (page == null || picture.PageX < 0 || picture.PageY < 0
            || picture.PageX > page.Width - picture.Width || picture.PageY > page.Height - picture.Height)
            throw Damaged($"{entry.Path} lies outside its page");
    }

    InvalidDataException Damaged(string reason) => new($"The asset file {FilePath} is damaged: {reason}.");
}
