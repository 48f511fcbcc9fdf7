using System;
using System.IO;
using System.Linq;
using System.Text;
using System.Threading.Tasks;
using Xunit;

namespace Engine.Tests.Storage;

public sealed class PackTests : IDisposable
{
    readonly string path = Path.Combine(Path.GetTempPath(), $"pack-{Guid.NewGuid():N}");

    public void Dispose() => File.Delete(path);

    [Fact]
    public void Everything_written_is_read_back()
    {
        var noise = new byte[5000];
        new Random(1).NextBytes(noise);
        var page = new byte[64 * 32 * 4];
        page[0] = 200;
        var digits = Enumerable.Range(0, 10).Select(i => ($"{i}", new PictureInfo(6, 9) { Page = 0, PageX = i * 6 }));
        var flag = new PictureInfo(4, 2) { Border = new(1, 0, 2, 0), Pivot = new(0, 1), Tiles = true };
        using (var writer = new PackWriter(path))
        {
            writer.Add("Helps/はじめに.txt", PackKind.Text, PackBlob.Compressed(Encoding.UTF8.GetBytes(new string('あ', 900))));
            writer.Add("Sound/a.wav", PackKind.Sound, PackBlob.Compressed(noise));
            writer.Add("App/flag.png", PackKind.Picture, PackBlob.Plain(noise[..32]), flag);
            Assert.Equal(0, writer.AddPage(64, 32, PackBlob.Compressed(page)));
            writer.AddSheet("Numbers/big", digits);
            writer.Finish();
        }

        using var pack = PackFile.Open(path);
        Assert.Equal(new string('あ', 900), pack.ReadText(pack.Find("Helps/はじめに.txt")!));
        Assert.Equal(flag, pack.Find("App/flag.png")!.Picture);
        Assert.Equal(page, pack.Read(pack.Pages[0]));
        Assert.Equal(digits, pack.Find("Numbers/big")!.Parts.Select(part => (part.Path, part.Picture!)));
        Assert.Null(pack.Find("app/flag.png"));
        Parallel.For(0, 200, _ => Assert.Equal(noise, pack.Read(pack.Find("Sound/a.wav")!)));
    }

    [Fact]
    public void A_damaged_file_gives_one_readable_error_wherever_it_is_hit()
    {
        using (var writer = new PackWriter(path))
        {
            writer.Add("a.txt", PackKind.Text, PackBlob.Compressed(new byte[3000]));
            writer.AddPage(16, 16, PackBlob.Compressed(new byte[1024]));
            writer.AddPicture("b.png", new PictureInfo(9, 9) { Page = 0, PageX = 7 });
            writer.Finish();
        }
        var whole = File.ReadAllBytes(path);
        for (var i = 0; i < whole.Length; i++)
        {
            var damaged = whole.ToArray();
            damaged[i] ^= 0x41;
            AssertDamaged(damaged);
            AssertDamaged(whole[..i]);
        }
    }

    void AssertDamaged(byte[] contents)
    {
        File.WriteAllBytes(path, contents);
        var error = Assert.Throws<InvalidDataException>(() =>
        {
            using var pack = PackFile.Open(path);
            foreach (var entry in pack.Entries.Concat(pack.Pages))
                pack.Read(entry);
        });
        Assert.Contains(path, error.Message);
    }
}
