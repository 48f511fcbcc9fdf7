using System;
using System.IO;
using Engine;

namespace Halvo.ContentBuilder;

/// <summary>The fonts of the game. "Rare" draws what the others lack, and "Own" what it lacks too.</summary>
public sealed class FontStep : IStep
{
    static readonly (string Name, string File)[] Fonts =
    [
        ("Display", "dela-gothic-one/400Regular/DelaGothicOne_400Regular.ttf"),
        ("Text", "m-plus-rounded-1c/800ExtraBold/MPLUSRounded1c_800ExtraBold.ttf"),
        ("Heavy", "m-plus-rounded-1c/900Black/MPLUSRounded1c_900Black.ttf"),
        ("Rare", "noto-sans-jp/800ExtraBold/NotoSansJP_800ExtraBold.ttf"),
    ];

    public string Name => "fonts";

    public void Run(Build build)
    {
        var print = new Fingerprint().AddFile(Path.Combine(build.Content, "package-lock.json")).End();
        foreach (var (name, file) in Fonts)
        {
            var key = build.Cache.Make(Fingerprint.Of(print, file), () =>
            {
                NodePackages.Install(build);
                return PackBlob.Compressed(File.ReadAllBytes(Path.Combine(build.Content, "node_modules/@expo-google-fonts", file)));
            });
            build.Assets.Add(new Asset(Asset.BuiltIn, $"Fonts/{name}.ttf", PackKind.Font, key));
        }
        AddOwn(build, print);
    }

    static void AddOwn(Build build, string print)
    {
        var script = Path.Combine(build.Content, "fonts/own.mjs");
        var key = build.Cache.Make(new Fingerprint().Add(print).AddFile(script).End(), () =>
        {
            NodePackages.Install(build);
            return PackBlob.Compressed(Convert.FromBase64String(string.Concat(Node.Lines(build.Content, [script]))));
        });
        build.Assets.Add(new Asset(Asset.BuiltIn, "Fonts/Own.ttf", PackKind.Font, key));
    }
}
