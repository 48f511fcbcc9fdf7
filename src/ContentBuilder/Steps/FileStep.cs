using System.Collections.Generic;
using System.IO;
using Engine;

namespace Halvo.ContentBuilder;

/// <summary>Takes files as they are: content/resources/** under its path, content/bundles/{bundle}/** into that bundle.</summary>
public sealed class FileStep : IStep
{
    static readonly Dictionary<string, PackKind> Kinds = new()
    {
        [".txt"] = PackKind.Text,
        [".json"] = PackKind.Text,
        [".html"] = PackKind.Text,
        [".xml"] = PackKind.Layout,
        [".comp"] = PackKind.Composition,
        [".clip"] = PackKind.Clip,
        [".animator"] = PackKind.Animator,
        [".skel"] = PackKind.Skeleton,
        [".wav"] = PackKind.Sound,
    };

    public string Name => "files";

    public void Run(Build build)
    {
        foreach (var (file, name) in build.Files("resources"))
            Add(build, Asset.BuiltIn, name, file);
        foreach (var (file, name) in build.Files("bundles"))
            if (name.Split('/', 2) is [var bundle, var rest])
                Add(build, bundle, rest, file);
    }

    static void Add(Build build, string pack, string name, string file)
    {
        if (Path.GetExtension(name) == ".skeleton")
            AddSkeleton(build, pack, name, file);
        else if (Kinds.TryGetValue(Path.GetExtension(name), out var kind))
            build.AddFile(pack, name, kind, file);
        else
            build.Error($"{file}: nothing in the program reads files of this kind");
    }

    /// <summary>The authors' form of a skeleton becomes the compact one.</summary>
    static void AddSkeleton(Build build, string pack, string name, string file)
    {
        try
        {
            var key = build.Cache.Make(new Fingerprint().Add(Build.Version).Add(typeof(SkeletonText).Module.ModuleVersionId.ToString()).AddFile(file).End(), () =>
                PackBlob.Compressed(SkeletonWriter.Write(SkeletonText.Parse(Path.GetFileNameWithoutExtension(name), File.ReadAllText(file), file))));
            build.Assets.Add(new Asset(pack, Path.ChangeExtension(name, ".skel"), PackKind.Skeleton, key));
        }
        catch (LayoutException error)
        {
            build.Error(error.Message);
        }
    }
}
