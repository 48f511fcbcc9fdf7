using System;
using System.IO;
using System.Linq;
using System.Threading.Tasks;
using Engine;

namespace Halvo.ContentBuilder;

/// <summary>The skeletons of the body types with all motions of content/motions: bundle avatar_motion_medium, skeleton.skel.</summary>
public sealed class FigureStep : IStep
{
    const string Script = "art/motion/skeleton.mjs";

    static readonly string[] Bodies = ["medium", "girl", "large"];

    public string Name => "motions of figures";

    public void Run(Build build)
    {
        var print = new ScriptSources().FingerprintOf(Path.Combine(build.Content, Script))
            .AddFiles(build.Content, build.Files("motions", "*.txt").Select(file => file.File))
            .Add(typeof(SkeletonText).Module.ModuleVersionId.ToString()).End();
        string[] keys = [.. Bodies.Select(body => Fingerprint.Of(print, body))];
        if (keys.Any(key => !build.Cache.Has(key)))
            Make(build, keys);
        for (var i = 0; i < Bodies.Length; i++)
            build.Assets.Add(new Asset("avatar_motion_" + Bodies[i], "skeleton.skel", PackKind.Skeleton, keys[i]));
    }

    static void Make(Build build, string[] keys)
    {
        NodePackages.Install(build);
        try
        {
            Parallel.For(0, Bodies.Length, i => build.Cache.Make(keys[i], () => Make(build, Bodies[i])));
        }
        catch (AggregateException errors) when (errors.InnerException is BuildException error)
        {
            throw error;
        }
    }

    static PackBlob Make(Build build, string body)
    {
        var text = string.Join('\n', Node.Lines(build.Content, [Script, body]));
        return PackBlob.Compressed(SkeletonWriter.Write(SkeletonText.Parse(body, text, $"{Script} {body}")));
    }
}
