using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>Which stored kinds make which types of objects. Each room of the engine registers its own in <see cref="EngineHost"/>.</summary>
public static class AssetKinds
{
    internal sealed record Loader(Func<AssetSource, object?> Read, Func<AssetSource, object?, EngineObject?> Make);

    static readonly Dictionary<(Type, PackKind), Loader> loaders = [];

    /// <summary>
    /// <paramref name="read"/> does the slow part, reading and decoding, on any thread;
    /// <paramref name="make"/> makes the object of it on the main thread.
    /// </summary>
    public static void Register<T, TData>(PackKind kind, Func<AssetSource, TData> read, Func<AssetSource, TData, T?> make) where T : EngineObject =>
        loaders[(typeof(T), kind)] = new(source => read(source), (source, data) => make(source, (TData)data!));

    internal static Loader? Find(Type type, PackKind kind) => loaders.GetValueOrDefault((type, kind));

    static AssetKinds()
    {
        foreach (var kind in Enum.GetValues<PackKind>())
            if (kind is not (PackKind.Picture or PackKind.Sheet or PackKind.Page)) Register(kind, source => source.Read(), (source, bytes) => new TextAsset(source.Name, bytes));
        Register(PackKind.Layout, source => source.ReadText(), MakeTemplate);
        Register(PackKind.Sound, source => WaveData.Read(source.Read()), (source, data) => new Sound(source.Name, data));
        PictureKinds.Register();
    }

    static Template MakeTemplate(AssetSource source, string text)
    {
        // Pictures that a page names lie beside it.
        var before = Assets.Near;
        Assets.Near = source.Shelf;
        try
        {
            return source.IsDownloaded ? LayoutReader.ReadPage(source.Name, text, source.Path) : LayoutReader.Read(source.Name, text, source.Path);
        }
        finally
        {
            Assets.Near = before;
        }
    }
}
