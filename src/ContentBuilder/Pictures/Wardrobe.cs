using System.Collections.Generic;
using System.IO;
using System.Linq;

namespace Halvo.ContentBuilder;

/// <summary>
/// The parts in which figures are dressed, for each wearable gear: bundle avatar_item_medium__wardrobe, folder
/// medium_tops_211001, pictures such as chest_ink and chest_paint.
/// </summary>
public static class Wardrobe
{
    static readonly string[] Bodies = ["", "medium", "girl", "large"];

    /// <param name="garments">The garment that each gear shows; the second digit of a gear's number is the body.</param>
    public static void Deliver(Build build, IReadOnlyDictionary<int, string> garments)
    {
        var parts = build.Assets.Where(asset => asset.Pack == Asset.Drawn && asset.Name.StartsWith("figures/"))
            .ToLookup(asset => Path.GetDirectoryName(asset.Name)!["figures/".Length..].Replace('\\', '/'));
        foreach (var (gear, garment) in garments)
        {
            var body = Bodies[gear / 10000 % 10];
            var folder = $"{body}_{garment.Split('_')[0]}_{gear}";
            if (!parts.Contains($"{body}/{garment}"))
                build.Error($"gear {gear}: nobody draws {garment} for the body {body}");
            foreach (var part in parts[$"{body}/{garment}"].ToList())
                build.Assets.Add(part with { Pack = $"avatar_item_{body}__wardrobe", Name = $"{folder}/{Path.GetFileName(part.Name)}" });
        }
    }
}
