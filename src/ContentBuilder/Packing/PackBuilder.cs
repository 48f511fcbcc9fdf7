using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Threading.Tasks;
using Engine;

namespace Halvo.ContentBuilder;

/// <summary>Writes the assets of one pack, small pictures in shared pages.</summary>
public static class PackBuilder
{
    /// <summary>Writes the pack, unless the file is already there with the same contents.</summary>
    public static void Write(Build build, string file, IEnumerable<Asset> wanted, Func<Asset, string>? company)
    {
        var assets = WithoutDoubles(build, wanted);
        var plan = new PagePlan(assets, company);
        var pages = new string[plan.Pages.Count];
        Parallel.For(0, pages.Length, i => pages[i] = Page(build, plan, i));

        var print = new Fingerprint();
        foreach (var asset in assets)
            print.Add($"{asset}");
        foreach (var page in pages)
            print.Add(page);
        var key = print.End();
        var stamp = Path.Combine(Directory.CreateDirectory(Path.Combine(build.Output, "stamps")).FullName, Path.GetFileName(file));
        if (File.Exists(file) && File.Exists(stamp) && File.ReadAllText(stamp) == key)
            return;

        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using (var writer = new PackWriter(file))
        {
            for (var i = 0; i < pages.Length; i++)
                writer.AddPage(plan.Pages[i].Width, plan.Pages[i].Height, build.Cache.Blob(pages[i]), Rasteriser.Density);
            Add(build, writer, assets, Places(plan));
            writer.Finish();
        }
        File.WriteAllText(stamp, key);
    }

    /// <summary>The same thing may be delivered twice, but two things may not share a name.</summary>
    static List<Asset> WithoutDoubles(Build build, IEnumerable<Asset> assets)
    {
        var names = new HashSet<(string?, string)>();
        var kept = new List<Asset>();
        foreach (var asset in assets.Distinct())
            if (names.Add((asset.Sheet, asset.Name)))
                kept.Add(asset);
            else
                build.Error($"{asset.Pack}: two assets are called {asset.Name}");
        return kept;
    }

    static string Page(Build build, PagePlan plan, int index)
    {
        var (width, height) = plan.Pages[index];
        var spots = plan.Spots.Where(spot => spot.Page == index).ToList();
        var print = new Fingerprint().Add($"page 2 {width} {height}");
        foreach (var spot in spots)
            print.Add($"{spot.Asset.Key} {spot.X} {spot.Y}");
        return build.Cache.Make(print.End(), () => PagePainter.Paint(width, height, spots, build.Cache));
    }

    static Dictionary<(string, int, int), PagePlan.Spot> Places(PagePlan plan) =>
        plan.Spots.DistinctBy(spot => Identity(spot.Asset)).ToDictionary(spot => Identity(spot.Asset));

    static (string, int, int) Identity(Asset asset) => (asset.Key, asset.Picture!.Width, asset.Picture.Height);

    static void Add(Build build, PackWriter writer, IReadOnlyList<Asset> assets,
        Dictionary<(string, int, int), PagePlan.Spot> places)
    {
        PictureInfo InPage(Asset asset)
        {
            var spot = places[Identity(asset)];
            return asset.Picture! with { Page = spot.Page, PageX = spot.X, PageY = spot.Y };
        }

        foreach (var asset in assets.Where(asset => asset.Sheet == null))
            if (PagePlan.CanShare(asset))
                writer.AddPicture(asset.Name, InPage(asset));
            else
                writer.Add(asset.Name, asset.Kind, build.Cache.Blob(asset.Key), asset.Picture);
        foreach (var sheet in assets.Where(asset => asset.Sheet != null).GroupBy(asset => asset.Sheet!))
            writer.AddSheet(sheet.Key, sheet.Select(asset => (asset.Name, InPage(asset))));
    }
}
