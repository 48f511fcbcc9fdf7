using System;
using System.IO;
using System.Linq;
using Engine;
using Halvo.App;

namespace Halvo.ContentBuilder;

/// <summary>Copies the layouts beside the packs and reads each as the program will: classes, fields, references, pictures.</summary>
public sealed class LayoutStep : IStep
{
    public string Name => "layouts";

    public void Run(Build build)
    {
        var target = Path.Combine(build.Output, "layouts");
        var files = build.Files("layouts", "*.xml").ToList();
        var print = new Fingerprint().Add(Build.Version).Add(typeof(HalvoFontChecker).Module.ModuleVersionId.ToString())
            .Add(typeof(EngineHost).Module.ModuleVersionId.ToString()).AddFile(Path.Combine(build.Output, "names.txt"))
            .AddFiles(build.Content, files.Select(file => file.File)).End();
        if (build.Cache.Has(print) && Directory.Exists(target))
            return;
        if (Directory.Exists(target))
            Directory.Delete(target, recursive: true);
        Directory.CreateDirectory(target);
        foreach (var (file, name) in files)
        {
            var copy = Path.Combine(target, name);
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        if (Check(build))
            build.Cache.Make(print, () => PackBlob.Plain(Array.Empty<byte>()));
    }

    static bool Check(Build build)
    {
        var clean = true;
        using var host = new EngineHost(new HostOptions { Graphics = false, Content = build.Output });
        GameTextStyles.Set();
        LayoutTypes.Register(typeof(HalvoFontChecker).Assembly);
        Composition.Register();
        Layouts.Open(Path.Combine(build.Content, "layouts"));
        foreach (var path in Layouts.All.Order(StringComparer.Ordinal).ToList())
            try
            {
                foreach (var fault in Layouts.Check(path))
                    Report(fault);
            }
            catch (LayoutException error)
            {
                Report(error);
            }
        return clean;

        void Report(LayoutException fault)
        {
            build.Error(fault.Message);
            clean = false;
        }
    }
}
