using System;
using System.IO;
using Engine;

namespace Tour.Stops.Engine;

/// <summary>A dressed figure that moves: a skeleton text of the samples, with pictures out of the wardrobe.</summary>
public sealed class Fighter : SkeletonAnimation
{
    /// <summary>Whose head it is.</summary>
    [Layout] public string Who { get; set; } = "ren";

    /// <summary>medium, girl or large.</summary>
    [Layout] public string Body { get; set; } = "medium";

    /// <summary>The last digits of the garments.</summary>
    [Layout] public string Outfit { get; set; } = "1001";

    protected override void OnCreate()
    {
        var file = Path.Combine(AppContext.BaseDirectory, "Samples/Engine/Fighters", Body + ".skeleton");
        var described = SkeletonText.Parse(Body, File.ReadAllText(file), file);
        Data = new SkeletonReader(new SpriteAttachmentMaker(Find)).Read(Body, SkeletonWriter.Write(described));
        base.OnCreate();
    }

    Sprite? Find(string path)
    {
        var (kind, part) = path.Split('/') is [var first, var second] ? (first, second) : ("", path);
        if (kind == "body") return Bundles.Find($"avatar_prime_{Who}", part);
        var digit = kind switch { "glove" => 1, "tops" => 2, "bottoms" => 3, _ => 4 };
        return Bundles.Find($"avatar_item_{Body}__wardrobe", $"{Body}_{kind}_{digit}{Outfit}/{part}");
    }
}
