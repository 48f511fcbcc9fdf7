using System;
using System.Collections.Generic;
using System.IO;

namespace Engine;

/// <summary>Writes a pack beside its final place and moves it there when finished, so a reader never sees half a file.</summary>
public sealed class PackWriter : IDisposable
{
    readonly string path;
    readonly string draft;
    readonly FileStream stream;
    readonly List<PackEntry> entries = [];
    int pages;

    public PackWriter(string path)
    {
        this.path = path;
        draft = $"{path}.{Guid.NewGuid():N}.part";
        stream = File.Create(draft);
        stream.Write(stackalloc byte[PackIndex.HeaderSize]);
    }

    /// <summary>Adds an asset; a picture with pixels of its own comes with its <paramref name="picture"/>.</summary>
    public void Add(string name, PackKind kind, PackBlob contents, PictureInfo? picture = null) =>
        entries.Add(Store(name, kind, contents, picture));

    /// <summary>Adds pixels for many pictures and returns the number for <see cref="PictureInfo.Page"/>.</summary>
    public int AddPage(int width, int height, PackBlob pixels, int density = 1)
    {
        entries.Add(Store($"page {pages}", PackKind.Page, pixels, new PictureInfo(width, height) { Density = density }));
        return pages++;
    }

    /// <summary>Adds a picture that lies in a page.</summary>
    public void AddPicture(string name, PictureInfo picture) =>
        entries.Add(new PackEntry { Path = name, Kind = PackKind.Picture, Picture = picture });

    /// <summary>Adds named pictures in a fixed order; each lies in a page.</summary>
    public void AddSheet(string name, IEnumerable<(string Name, PictureInfo Picture)> pictures)
    {
        var parts = new List<PackEntry>();
        foreach (var (part, picture) in pictures)
            parts.Add(new PackEntry { Path = part, Kind = PackKind.Picture, Picture = picture });
        entries.Add(new PackEntry { Path = name, Kind = PackKind.Sheet, Parts = parts });
    }

    public void Finish()
    {
        var index = PackIndex.Write(entries);
        var place = stream.Position;
        stream.Write(index);
        stream.Position = 0;
        stream.Write(PackIndex.Mark);
        stream.Write(BitConverter.GetBytes(place));
        stream.Write(BitConverter.GetBytes(index.Length));
        stream.Write(BitConverter.GetBytes(DataChecksum.Of(index)));
        stream.Dispose();
        File.Move(draft, path, overwrite: true);
    }

    public void Dispose()
    {
        stream.Dispose();
        File.Delete(draft);
    }

    PackEntry Store(string name, PackKind kind, PackBlob contents, PictureInfo? picture)
    {
        var offset = stream.Position;
        stream.Write(contents.Stored.Span);
        return new PackEntry
        {
            Path = name,
            Kind = kind,
            Picture = picture,
            Size = contents.Size,
            Coding = contents.Coding,
            Offset = offset,
            StoredSize = contents.Stored.Length,
            Checksum = contents.Checksum,
        };
    }
}
