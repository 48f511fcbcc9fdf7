using System.IO;
using Xunit;

namespace Engine.Tests.Storage;

public class DamagedAssetTests() : HostTest(new HostOptions { Graphics = false, Content = Write(damagedPixel: 60) })
{
    static string Write(int damagedPixel)
    {
        string folder = AssetTests.Write(), file = Path.Combine(folder, "builtin.pack");
        var pack = File.ReadAllBytes(file);
        pack[damagedPixel] ^= 0xff;
        File.WriteAllBytes(file, pack);
        return folder;
    }

    [Fact]
    public void A_damaged_picture_shows_nothing_but_what_uses_it_goes_on()
    {
        var image = LayoutReader.Read("Page", "<Image sprite='Icons/coin'/>", "Page").Prototype.Get<Image>()!;
        Assert.Equal((2, 1), (image.Sprite!.Texture.Width, image.Sprite.Texture.Height));
        image.Sprite.Texture.Page.Return();
        Assert.All(image.Sprite.Texture.Page.Arrived![0].ToArray(), pixel => Assert.Equal(0, pixel.A));
        Assert.NotNull(Assets.Load<Sprite>("Icons/Deep/stone"));
        Assert.Contains("builtin.pack is damaged", Assert.Single(Errors));
        Errors.Clear();
    }

    [Fact]
    public void Without_readable_assets_the_program_says_so()
    {
        var folder = AssetTests.Write();
        File.WriteAllText(Path.Combine(folder, "builtin.pack"), "no pack");
        using var host = new EngineHost(new HostOptions { Graphics = false, Content = folder });
        host.Step();
        Assert.Contains("builtin.pack is damaged", Assets.Problem);
        Assert.Null(Assets.Load<Sprite>("Icons/coin"));
    }
}
