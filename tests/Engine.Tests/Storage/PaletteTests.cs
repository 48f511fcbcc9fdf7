using System;
using System.Linq;
using System.Runtime.InteropServices;
using Xunit;

namespace Engine.Tests.Storage;

public class PaletteTests
{
    const int Width = 700, Height = 300;

    /// <summary>How far a channel may be off, and what share of four bytes a pixel the picture may take before it is compressed.</summary>
    [Theory]
    [InlineData("flat", 0, 0.26)]
    [InlineData("sky", 1, 0.3)]
    [InlineData("two gradients across one another", 1, 1.01)]
    [InlineData("glow", 1, 0.3)]
    [InlineData("many discs with soft edges", 7, 0.4)]
    [InlineData("noise", 0, 1.01)]
    public void Pictures_keep_their_colours(string kind, int tolerance, double size)
    {
        var random = new Random(7);
        var discs = Enumerable.Range(0, 60).Select(_ => (X: random.Next(Width), Y: random.Next(Height), Size: random.Next(5, 50), Colour: random.Next())).ToArray();
        var picture = new Color32[Width * Height];
        for (var i = 0; i < picture.Length; i++) picture[i] = At(i % Width, i / Width);
        var bytes = MemoryMarshal.AsBytes(picture.AsSpan());
        var blob = PackBlob.Picture(bytes, Width);
        var read = MemoryMarshal.Cast<byte, Color32>(blob.Unpack());

        var most = 0;
        for (var i = 0; i < bytes.Length; i++) most = Math.Max(most, Math.Abs(bytes[i] - MemoryMarshal.AsBytes(read)[i]));
        Assert.InRange(most, 0, tolerance);
        for (var i = 0; i < picture.Length; i++)
            if (picture[i].A == 255) Assert.Equal(255, read[i].A);
        Assert.InRange(blob.UnpackedSize, 0, (int)(bytes.Length * size));

        Color32 At(int x, int y) => kind switch
        {
            "flat" => new((byte)(x / 100 * 30), (byte)(y / 50 * 40), 90),
            "sky" => new((byte)(40 + y / 3), (byte)(90 + y / 2), 200),
            "two gradients across one another" => new((byte)(x / 3), (byte)(y * 4 / 5), (byte)((x + y) / 4)),
            "glow" => Glow(MathF.Max(0, 1 - MathF.Sqrt((x - 350) * (x - 350) + (y - 150) * (y - 150)) / 150)),
            "noise" => new((byte)random.Next(256), (byte)random.Next(256), (byte)random.Next(256)),
            _ => Discs(x, y),
        };

        static Color32 Glow(float light) => new Color32(255, 220, 120, (byte)(light * 255)).Premultiplied;

        Color32 Discs(int x, int y)
        {
            var colour = new Color32(250, 240, 220);
            foreach (var disc in discs)
            {
                var share = Math.Clamp(disc.Size - MathF.Sqrt((x - disc.X) * (x - disc.X) + (y - disc.Y) * (y - disc.Y)), 0, 1);
                byte Mix(byte under, int over) => (byte)(under + ((over & 255) - under) * share);
                colour = new(Mix(colour.R, disc.Colour), Mix(colour.G, disc.Colour >> 8), Mix(colour.B, disc.Colour >> 16));
            }
            return colour;
        }
    }
}
