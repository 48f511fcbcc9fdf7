using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Xml.Linq;
using Ardun.Scene;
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
                Layouts.Read(path);
                foreach (var screen in UnknownScreens(Path.Combine(build.Content, "layouts", path + ".xml")))
                {
                    build.Error($"layouts/{path}.xml: there is no screen \"{screen}\"");
                    clean = false;
                }
            }
            catch (LayoutException error)
            {
                build.Error(error.Message);
                clean = false;
            }
        return clean;
    }

    /// <summary>Screens that shall open along with this one: the program would miss them only when it is opened.</summary>
    static IEnumerable<string> UnknownScreens(string file) =>
        (XDocument.Load(file).Root!.Attribute("relativeScenes")?.Value ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Where(name => LayoutTypes.Find(name)?.IsSubclassOf(typeof(SceneRootBase)) != true);
}
