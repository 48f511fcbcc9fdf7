namespace Engine;

/// <summary>One stored asset as the loader of its kind sees it. Reading is allowed on any thread.</summary>
public sealed class AssetSource
{
    internal AssetSource(AssetShelf shelf, PackEntry entry, string path, int order)
    {
        Shelf = shelf;
        Entry = entry;
        Path = path;
        Order = order;
        Name = entry.Kind == PackKind.Picture && !entry.Path.EndsWith(".png") ? System.IO.Path.GetFileName(entry.Path) : System.IO.Path.GetFileNameWithoutExtension(entry.Path);
    }

    /// <summary>The name of the object: file name without its last extension.</summary>
    public string Name { get; }

    /// <summary>With folders and extension.</summary>
    public string Path { get; }

    public PackKind Kind => Entry.Kind;

    public PictureInfo? Picture => Entry.Picture;

    /// <summary>Comes from a download: its contents are data, never to be trusted.</summary>
    public bool IsDownloaded => Shelf.IsDownloaded;

    internal AssetShelf Shelf { get; }

    internal PackEntry Entry { get; }

    internal int Order { get; }

    public byte[] Read() => Shelf.Pack.Read(Entry);

    public string ReadText() => Shelf.Pack.ReadText(Entry);

    /// <summary>Another asset that belongs to this one, from the same container first. Main thread only.</summary>
    public T? Load<T>(string path) where T : EngineObject => Shelf.Load(typeof(T), path) as T ?? Assets.Load<T>(path);

    public override string ToString() => $"{Path} in {System.IO.Path.GetFileName(Shelf.Pack.FilePath)}";
}
