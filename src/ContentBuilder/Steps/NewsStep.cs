using System.IO;
using System.Linq;
using Engine;

namespace Halvo.ContentBuilder;

/// <summary>Writes the pictures of news and help pages as the files that the server sends: news/festival.png.</summary>
public sealed class NewsStep : IStep
{
    public const string Folder = "news/";

    public string Name => "pictures of news";

    public void Run(Build build)
    {
        var folder = Directory.CreateDirectory(Path.Combine(build.Output, "news")).FullName;
        var pictures = build.Assets.Where(asset => asset.Pack == Asset.BuiltIn && asset.Name.StartsWith(Folder)).ToList();
        build.Assets.RemoveAll(pictures.Contains);
        foreach (var picture in pictures)
            Files.WriteAtomic(Path.Combine(folder, picture.Name[Folder.Length..]), Rasteriser.ToPng(build.Cache.Read(picture.Key), picture.Picture!.Width, picture.Picture.Height));
        foreach (var text in new[] { "news.txt", "helps.txt" })
            foreach (var page in build.Files("masterdata/texts", text).SelectMany(file => File.ReadLines(file.File)).Where(line => line.StartsWith("  ! ")))
                if (!pictures.Exists(picture => picture.Name == $"{Folder}{page[4..].Trim()}.png"))
                    build.Error($"masterdata/texts/{text}: nobody draws the picture {page[4..].Trim()}");
    }
}
