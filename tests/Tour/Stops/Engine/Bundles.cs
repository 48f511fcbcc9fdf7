using System;
using System.IO;
using System.Linq;
using Engine;
using Halvo.Desktop;

namespace Tour.Stops.Engine;

/// <summary>Downloadable pictures, without a download: "skill__all/skill_1001_icon".</summary>
static class Bundles
{
    /// <param name="name">The file name, or the path within the bundle when several files have the same name.</param>
    public static Sprite? Find(string bundle, string name) =>
        Open(bundle) is var opened && name.Contains('/') ? opened.Load<Sprite>($"{bundle}.ab/{name}.png") : opened.Load<Sprite>(name);

    public static Sprite? Find(string path) => path.Split('/', 2) is [var bundle, var name] ? Find(bundle, name) : throw new FormatException($"\"{path}\" names no bundle.");

    static Bundle Open(string name) =>
        Bundle.All.FirstOrDefault(bundle => bundle.Name == name) ?? Bundle.Open(Path.Combine(Folders.Content, "bundles", name + ".ab"));
}
