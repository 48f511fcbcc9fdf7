/*
 * Checks how sprites, textures, texts and layouts are found, shared, unloaded and released,
 * through Assets for the built-in pack and through Bundle for faces.ab. Write makes both packs in
 * a temporary folder with the same entries, those of the bundle under a prefix. Pixels carry their
 * own index as red, so a test can tell from the colours which part of a page a texture shows.
 * Loads that are not immediate finish while the host steps, hence StepUntil. Tests that provoke an
 * error clear Errors after checking it.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Runtime.CompilerServices;
using Xunit;

namespace Engine.Tests.Storage;

public class AssetTests : HostTest
{
    /// <summary>
    /// Written once and shared by the tests of this class, which only read it; it is deleted when
    /// the process exits.
    /// </summary>
    static readonly string folder = Write();

    public AssetTests() : base(new HostOptions { Graphics = false, Content = folder })
    {
    }

    /// <summary>A page of 4 x 3 pixels that count up from the top left, with two icons and a sheet of three digits.</summary>
    internal static string Write()
    {
        var place = Directory.CreateTempSubdirectory("assets-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(place, recursive: true);
        foreach (var file in new[] { "builtin.pack", "faces.ab" })
        {
            // The bundle's entries carry its file name as a first folder, as in
            // "faces.ab/Icons/coin.png"; those of the built-in pack start at the root.
            var start = file == "faces.ab" ? "faces.ab/" : "";
            using var writer = new PackWriter(Path.Combine(place, file));
            // Twelve pixels of four bytes, opaque, with red counting from 0 to 11.
            byte[] pixels = [.. Enumerable.Range(0, 12).SelectMany(i => new byte[] { (byte)i, 0, 0, 255 })];
            var page = writer.AddPage(4, 3, PackBlob.Plain(pixels));
            // Two pixels wide at column 1 of the top row, so it covers reds 1 and 2; stone below
            // covers column 3 in rows 1 and 2, reds 7 and 11.
            writer.AddPicture(start + "Icons/coin.png", new(2, 1) { Page = page, PageX = 1, PageY = 0, Pivot = new(0, 1), Border = new(1, 0, 0, 0) });
            writer.AddPicture(start + "Icons/Deep/stone.png", new(1, 2) { Page = page, PageX = 3, PageY = 1 });
            writer.AddSheet(start + "Numbers/big.png", new[] { "9", "0", "5" }.Select((name, x) => (name, new PictureInfo(1, 1) { Page = page, PageX = x })));
            writer.Add(start + "Icons/coin.txt", PackKind.Text, PackBlob.Plain("コイン"u8.ToArray()));
            writer.Add(start + "Effects/skeleton.skel", PackKind.Skeleton, PackBlob.Plain(new byte[] { 1, 2 }));
            writer.Add(start + "Pages/event.xml", PackKind.Layout, PackBlob.Plain("<Image sprite=\"stone\"/>"u8.ToArray()));
            writer.Add(start + "Pages/bad.xml", PackKind.Layout, PackBlob.Plain("<Camera/>"u8.ToArray()));
            // Has pixels of its own and no place in the shared page, so unloading it does not
            // touch the icons.
            writer.Add(start + "own.png", PackKind.Picture, PackBlob.Plain(pixels), new(4, 3) { Tiles = true });
            writer.Finish();
        }
        return place;
    }

    [Fact]
    public void Everything_is_found_by_path_and_type()
    {
        var coin = Assets.Load<Sprite>("Icons/coin")!;
        Assert.Equal(("coin", 2, 1, new Border(1, 0, 0, 0), new(0, 1)), (coin.Name, coin.Texture.Width, coin.Texture.Height, coin.Border, coin.Pivot));
        // A second load returns the same object, and the texture loaded by path is the one the
        // sprite holds.
        Assert.Same(coin, Assets.Load<Sprite>("Icons/coin"));
        Assert.Same(coin.Texture, Assets.Load<Texture>("Icons/coin"));
        Assert.Equal("コイン", Assets.Load<TextAsset>("Icons/coin")!.Text);
        Assert.Equal(["9", "0", "5"], Assets.LoadAll<Sprite>("Numbers/big").Select(sprite => sprite.Name));
        Assert.Equal("0", Assets.Load<Sprite>("Numbers/big/0")!.Name);
        // A folder is searched to its depth: stone lies in Icons/Deep.
        Assert.Equal(["coin", "stone"], Assets.LoadAll<Sprite>("Icons").Select(sprite => sprite.Name));
        Assert.Equal(3, Assets.Load<SpriteArray>("Numbers/big")!.Sprites.Count);
        Assert.NotNull(Assets.Load<SpriteDictionary>("Numbers/big")!.Find("5"));
        // Paths must match exactly: a folder, an extension, another case, a leading slash or a
        // step through ".." finds nothing.
        foreach (var path in new[] { "", "Icons", "Icons/coin.png", "icons/coin", "../assets", "/etc/hostname", "Icons/../Icons/coin" })
            Assert.Null(Assets.Load<Sprite>(path));
    }

    [Fact]
    public void Pictures_stand_upright_in_their_page()
    {
        // Stored rows: 0 1 2 3 / 4 5 6 7 / 8 9 10 11, from the top.
        static string Reds(Texture texture)
        {
            // Arrived holds the page's pixels, and is read here after Return.
            texture.Page.Return();
            // Rows count from the bottom here, though the file stores them from the top. So stone,
            // with 7 above 11 in the file, reads "11 7", and own starts with 8.
            return string.Join(' ', Enumerable.Range(0, texture.Height).SelectMany(y =>
                Enumerable.Range(0, texture.Width).Select(x => texture.Page.Arrived![0][(texture.Y + y) * texture.Page.Width + texture.X + x].R)));
        }
        Assert.Equal("1 2", Reds(Assets.Load<Texture>("Icons/coin")!));
        Assert.Equal("11 7", Reds(Assets.Load<Texture>("Icons/Deep/stone")!));
        Assert.Equal("8 9 10 11 4 5 6 7 0 1 2 3", Reds(Assets.Load<Texture>("own")!));
    }

    [Fact]
    public void Two_requests_share_one_load_and_later_ones_are_done_at_once()
    {
        var first = Assets.LoadAsync<Sprite>("Icons/coin");
        var second = Assets.LoadAsync<Sprite>("Icons/coin");
        Assert.False(first.Done);
        // The first load needs steps of the host; once the sprite is there, a new request is done
        // when it returns, and so is one for a name that does not exist, with a null result.
        Assert.True(Host.StepUntil(() => first.Done && second.Done));
        Assert.Same(first.Result, second.Result);
        Assert.Same(first.Result, Assets.LoadAsync<Sprite>("Icons/coin").Result);
        var missing = Assets.LoadAsync<Sprite>("Icons/none");
        Assert.True(missing.Done);
        Assert.Null(missing.Result);
    }

    [Fact]
    public void Only_names_that_nothing_has_are_told_as_missed()
    {
        var missed = new List<string>();
        Log.Missed += missed.Add;
        Assets.Load<Sprite>("Icons/coin");
        Assets.LoadAsync<Sprite>("Icons/Deep/stone");
        Assert.Empty(missed);
        Assets.Load<Sprite>("Icons/none");
        // The path exists as a picture but not as a text, and still counts as missed, under the
        // type that was asked for.
        Assets.LoadAsync<TextAsset>("Icons/Deep/stone");
        Assert.Equal(["Sprite Icons/none", "TextAsset Icons/Deep/stone"], missed);
    }

    [Fact]
    public void Unloading_takes_only_what_nobody_else_shows()
    {
        var coin = Assets.Load<Sprite>("Icons/coin")!;
        var stone = Assets.Load<Sprite>("Icons/Deep/stone")!;
        var texture = Assets.Load<Texture>("Icons/coin")!;
        Assets.Unload(texture);
        // The coin sprite still shows the texture, so unloading the texture alone does nothing;
        // unloading the sprite takes both.
        Assert.False(texture.IsGone());
        Assets.Unload(coin);
        Assert.True(coin.IsGone() && texture.IsGone());
        // Coin and stone share one page, which is retired when the last of them goes. The load
        // after that must bring a fresh page instead of the retired one.
        Assert.False(stone.Texture.IsGone() || stone.Texture.Page.Retired);
        Assets.Unload(stone);
        Assert.True(stone.Texture.Page.Retired);
        Assert.False(Assets.Load<Sprite>("Icons/coin")!.Texture.Page.Retired);
    }

    sealed class MeshWatch : Component, IMeshModifier
    {
        public int Vertices { get; private set; }

        /// <summary>
        /// Notes the size of the mesh at each build, which tells whether the image drew anything.
        /// </summary>
        public void Modify(MeshBuilder mesh) => Vertices = mesh.Vertices.Length;
    }

    [Fact]
    public void A_picture_that_is_unloaded_while_shown_draws_nothing()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        var place = new SceneObject("Image", canvas);
        var image = place.Add<Image>();
        var watch = place.Add<MeshWatch>();
        image.Sprite = Assets.Load<Sprite>("own");
        Host.Step();
        Assert.NotEqual(0, watch.Vertices);
        Assets.Unload(image.Sprite!);
        // The mesh is rebuilt in a step, so the count falls to 0 only after this one.
        Host.Step();
        Assert.Equal(0, watch.Vertices);
        Assert.Null(image.Sprite);
    }

    [Fact]
    public void Only_unused_assets_are_released()
    {
        var used = Assets.Load<Sprite>("Icons/coin");
        var unused = LoadAndForget();
        var release = Assets.ReleaseUnused();
        Assert.True(Host.StepUntil(() => release.Done));
        Assert.False(unused.IsAlive);
        // Using the sprite here also keeps it reachable during the collection; without a later use
        // the runtime could treat it as unused too.
        Assert.Same(used, Assets.Load<Sprite>("Icons/coin"));
    }

    /// <summary>
    /// Kept out of line so that no reference to the sprite lingers in the caller's frame, where it
    /// could keep the sprite alive and fail the test.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference LoadAndForget() => new(Assets.Load<Sprite>("own"));

    [Fact]
    public void Pages_of_a_bundle_find_their_pictures_beside_them()
    {
        var bundle = Bundle.Open(Path.Combine(folder, "faces.ab"));
        // The layout names its sprite just "stone"; it is looked up in the same bundle and must be
        // the very object that Load returns.
        Assert.Same(bundle.Load<Sprite>("stone"), bundle.Load<Template>("event")!.Prototype.Get<Image>()!.Sprite);
        Assert.Null(bundle.Load<Template>("bad"));
        // A layout that cannot be built gives null and one logged error that names the entry, and
        // no exception.
        Assert.Contains("bad.xml", Assert.Single(Errors));
        Errors.Clear();
    }

    [Fact]
    public void Bundles_answer_to_three_forms_of_a_name()
    {
        var bundle = Bundle.Open(Path.Combine(folder, "faces.ab"));
        // The full path, the file name and the name without its extension lead to the same object.
        var stone = bundle.Load<Sprite>("faces.ab/Icons/Deep/stone.png")!;
        Assert.Same(stone, bundle.Load<Sprite>("stone.png"));
        Assert.Same(stone, bundle.Load<Sprite>("stone"));
        // An entry of the skeleton kind is read as a TextAsset as well, with its raw bytes.
        Assert.Equal([1, 2], bundle.Load<TextAsset>("skeleton.skel")!.Bytes);
        Assert.Equal("コイン", bundle.Load<TextAsset>("coin")!.Text);
        Assert.Equal(["9", "0", "5"], bundle.LoadParts<Sprite>("big").Select(sprite => sprite.Name));
        // Coin, stone and own make three, and the digits of the sheet count one by one, which
        // gives six.
        Assert.Equal(6, bundle.LoadAll<Sprite>().Count);
        var all = bundle.LoadAllAsync<Texture>();
        Assert.True(Host.StepUntil(() => all.Done));
        Assert.Equal(6, all.Result!.Count);
        Assert.Null(bundle.Load<Sprite>("none"));

        bundle.Unload(destroyAssets: false);
        // The stone outlives its bundle here. The bundle is then opened anew, and UnloadAll with
        // destroyAssets takes its sprite and texture along.
        Assert.False(stone.IsGone());
        var again = Bundle.Open(Path.Combine(folder, "faces.ab"));
        var other = again.Load<Sprite>("stone")!;
        Bundle.UnloadAll(destroyAssets: true);
        Assert.True(other.IsGone() && other.Texture.IsGone());
        Assert.Empty(Bundle.All);
    }
}
