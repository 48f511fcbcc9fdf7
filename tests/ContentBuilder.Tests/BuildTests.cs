/*
 * Builds a small content folder in a temporary place and reads back the packs and lists that come
 * out. The constructor writes the sources anew for each test, because xunit makes an instance per
 * test, and Dispose deletes the folder. Run goes through the steps and returns the errors, so an
 * empty result means a good build. Times, Pixel and Out look at what lies under artifacts/content.
 */
using System;
using System.IO;
using System.Linq;
using System.Security.Cryptography;
using System.Text.Json;
using Engine;
using Xunit;

namespace Halvo.ContentBuilder.Tests;

/// <summary>Runs the real steps on a small content folder.</summary>
public sealed class BuildTests : IDisposable
{
    readonly string root = Directory.CreateTempSubdirectory("content-").FullName;

    public BuildTests()
    {
        // Elsewhere/thing is not in the folder, yet the tests expect a build without errors,
        // whereas a missing App/star is reported further down.
        Write("src/Halvo/Screen.cs", "Load(\"App/sun\"); Load(\"Elsewhere/thing\");");
        Write("content/art/App/sun.svg", Square("#FF0000", 40));
        Write("content/art/App/moon.svg", Square("#0000FF", 20));
        Write("content/bundles/tips/hint.txt", "やあ");
    }

    public void Dispose() => Directory.Delete(root, recursive: true);

    [Fact]
    public void A_second_build_writes_only_what_changed()
    {
        Assert.Empty(Run());
        // The write times show whether a file was written again, even with the same content.
        var first = Times();
        Assert.Empty(Run());
        Assert.Equal(first, Times());

        Write("content/art/App/moon.svg", Square("#00FF00", 20));
        Assert.Empty(Run());
        // Name and time are compared as a pair, so what remains are the files with a new time. The
        // bundle kept its time and drops out.
        Assert.Equal(["builtin.pack"], Times().Except(first).Select(file => file.Name));
        Assert.Equal([0, 255, 0, 255], Pixel("App/moon.png"));
        // The pack was written again for the moon alone, and the unchanged sun must still be in
        // it.
        Assert.Equal([255, 0, 0, 255], Pixel("App/sun.png"));
    }

    [Fact]
    public void The_list_names_each_bundle_with_the_hash_of_its_file()
    {
        Run();
        // The folder has a single bundle, tips, so the first row is its row.
        var row = JsonDocument.Parse(File.ReadAllText(Out("documents/bundles.json"))).RootElement.GetProperty("manifests")[0];
        var file = File.ReadAllBytes(Out("bundles/tips.ab"));
        Assert.Equal(Convert.ToHexStringLower(MD5.HashData(file)), row.GetProperty("version").GetString());
        Assert.Equal(file.Length, row.GetProperty("size").GetInt32());
        Assert.Equal("tips.ab/hint.txt", row.GetProperty("assetNames")[0].GetString());
    }

    [Fact]
    public void Who_reads_the_list_during_a_build_finds_the_whole_of_the_earlier_one()
    {
        Run();
        var list = File.ReadAllText(Out("documents/bundles.json"));
        // The reader is open before the second build and has read nothing yet. It gets the earlier
        // text only if the build puts a new file in the place of the old one; writing into the
        // open file would mix the two.
        using var reader = File.OpenText(Out("documents/bundles.json"));
        Write("content/bundles/tips/hint.txt", "またね");
        Run();
        Assert.Equal(list, reader.ReadToEnd());
        Assert.NotEqual(list, File.ReadAllText(Out("documents/bundles.json")));
    }

    [Theory]
    [InlineData("src/Halvo/Other.cs", "Load(\"App/star\")", "App/star does not exist (Other.cs)")]
    [InlineData("content/needed.txt", "App/{sun,star}", "App/star does not exist (needed.txt)")]
    [InlineData("content/layouts/App/Screen.xml", "<Rect><Nothing/></Rect>", "layouts/App/Screen.xml:1: there is no element \"Nothing\"")]
    [InlineData("content/layouts/App/Screen.xml", "<TopNotificationDescriptionWindow relativeScenes=\"Halvo.BaseScene Halvo.Nowhere\">\n<PopupCommonEffect id=\"popupEffect\"/><Text id=\"message\"/></TopNotificationDescriptionWindow>", "layouts/App/Screen.xml:1: relativeScenes: there is no screen \"Halvo.Nowhere\"")]
    [InlineData("content/layouts/App/Screen.xml", "<Rect>\n<TopNotificationDescriptionWindow>\n<PopupCommonEffect id=\"popupEffect\"/><Text/></TopNotificationDescriptionWindow></Rect>", "layouts/App/Screen.xml:2: nothing fills \"message\" of TopNotificationDescriptionWindow")]
    [InlineData("content/art/App/broken.svg", "<svg width=\"9\" height=\"9\"", "broken.svg")]
    public void Faults_in_the_content_are_named(string file, string text, string error)
    {
        // The case adds one faulty file to a good folder, and Single demands that this gives one
        // error and no others that follow from it.
        Write(file, text);
        Assert.Contains(error, Assert.Single(Run()));
    }

    [Fact]
    public void A_composition_that_is_broken_now_stays_as_it_was()
    {
        const string Sound = "cut 0+8 loop\npicture App/sun at 9,9\n";
        Write("content/compositions/App/Rest.comp", Sound);
        Assert.Empty(Run());
        // The second round starts from what a failed build has saved. Its nonsense is different,
        // so the file counts as changed again, and the last good composition must outlive that as
        // well.
        for (var i = 0; i < 2; i++)
        {
            Write("content/compositions/App/Rest.comp", $"{Sound}nonsense {i}\n");
            Assert.Contains("App/Rest.comp:3", Assert.Single(Run()));
            using var pack = PackFile.Open(Out("builtin.pack"));
            Assert.Equal(Sound, pack.ReadText(pack.Find("App/Rest.comp")!));
        }
    }

    string[] Run()
    {
        using var build = new Build(root);
        foreach (var step in new IStep[] { new VectorStep(), new FileStep(), new CompositionStep(), new PackStep(), new BundleStep(), new LayoutStep(), new NameStep() })
            step.Run(build);
        // The cache is saved after errors too, so the next Run meets the state that a failed build
        // leaves behind.
        build.Cache.Save();
        return [.. build.Errors];
    }

    (string Name, DateTime Time)[] Times() =>
        [.. new[] { "builtin.pack", "bundles/tips.ab" }.Select(name => (name, File.GetLastWriteTimeUtc(Out(name))))];

    byte[] Pixel(string name)
    {
        using var pack = PackFile.Open(Out("builtin.pack"));
        var picture = pack.Find(name)!.Picture!;
        var page = pack.Pages[picture.Page];
        // Finds the pixel 5 units right and 5 down from the picture's corner, well inside even the
        // square of 20. Positions are in units and Density is pixels per unit: on a page 100 wide
        // with density 2, a picture at 0,0 gives row 10 of 200 pixels and column 10, so pixel 2010
        // and byte 8040.
        var start = ((picture.PageY + 5) * page.Picture!.Width * page.Picture.Density + picture.PageX + 5) * page.Picture.Density * 4;
        return pack.Read(page)[start..(start + 4)];
    }

    string Out(string name) => Path.Combine(root, "artifacts/content", name);

    void Write(string name, string text)
    {
        var file = Path.Combine(root, name);
        // Does nothing when the folder is there already, so a test can overwrite a file.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    static string Square(string colour, int size) =>
        $"<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"{size}\" height=\"{size}\"><rect width=\"{size}\" height=\"{size}\" fill=\"{colour}\"/></svg>";
}
