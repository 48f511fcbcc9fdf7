/*
 * Checks the atlas that packs sprites into shared textures at run time: where sprites are placed,
 * that pixels survive growth, when a released place is used again and which options are valid.
 * Batch gives a sprite its place at once, but the pixels are there only after a frame or
 * DynamicSpriteBatch.Sync, which IsCreated tells. The tests read the texture back and compare it
 * with pictures whose colours can be computed from position and seed.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Rendering;
using Engine;
using Xunit;

namespace Halvo.Tests.Assets;

public class AtlasTests() : HostTest(new HostOptions { Width = 64, Height = 64 })
{
    static readonly Color32 Red = new(255, 0, 0, 255), Blue = new(0, 0, 255, 255);

    /// <summary>A picture whose pixels tell where they belong.</summary>
    static Sprite Picture(int width, int height, int seed = 0)
    {
        // With seed 3 the pixel at (2, 1) is (2 * 7 + 3, 1 * 5, 3 * 31) = (17, 5, 93). Larger
        // values wrap in the byte, and the check in the growth test computes them the same way.
        var pixels = new Pixels(width, height);
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++) pixels[x, y] = new Color32((byte)(x * 7 + seed), (byte)(y * 5), (byte)(seed * 31), 255);
        return new Sprite(new Texture(pixels));
    }

    static Sprite Plain(Color32 color, int size)
    {
        var pixels = new Pixels(size, size);
        pixels.Data.AsSpan().Fill(color);
        return new Sprite(new Texture(pixels));
    }

    static Pixels Read(DynamicBatchedSprite sprite) => ((RenderTexture)sprite.Texture!).Read();

    // UVRect is a fraction of the texture; times its size it gives pixels, and rounding takes away
    // the float error.
    static (int X, int Y) Place(DynamicBatchedSprite sprite) =>
        ((int)MathF.Round(sprite.UVRect.X * sprite.Texture!.Width), (int)MathF.Round(sprite.UVRect.Y * sprite.Texture.Height));

    // A width of 100 puts the neighbour at 128. A width of 128 puts it at 129, so that one column
    // stays free between them.
    [Theory]
    [InlineData(100, 50, 128, 0)]
    [InlineData(128, 64, 129, 0)]
    public void Neighbours_keep_their_distance(int width, int height, int x, int y)
    {
        using var batch = new DynamicSpriteBatch();
        var (first, second) = (batch.Batch(Picture(width, height)), batch.Batch(Picture(width, height)));
        Assert.Equal((0, 0), Place(first));
        Assert.Equal((x, y), Place(second));
        Assert.Equal((width, height), (second.Width, second.Height));
    }

    [Fact]
    public void Sprites_keep_their_pixels_while_the_atlas_grows()
    {
        using var batch = new DynamicSpriteBatch();
        var changes = 0;
        var sprites = new List<(DynamicBatchedSprite Batched, int Seed)>();
        for (var i = 0; i < 120; i++)
        {
            // Sizes run from 90 to 129 by 60 to 84, so that the places are uneven.
            var sprite = batch.Batch(Picture(90 + i % 40, 60 + i % 25, i));
            sprites.Add((sprite, i));
            if (i == 0) sprite.SpriteChanged += _ => changes++;
            // Draws part of the sprites early, after numbers 0, 50 and 100, so that later growth
            // has to carry finished pixels over.
            if (i % 50 == 0) Frames(1);
        }
        Assert.True(sprites[0].Batched.IsCreated);
        // The last one came after the frame at 100 and is not drawn yet.
        Assert.False(sprites[^1].Batched.IsCreated);
        Frames(2);
        Assert.Equal(3, changes);
        Assert.Equal((2048, 1024), (sprites[0].Batched.Texture!.Width, sprites[0].Batched.Texture!.Height));
        // One read serves all sprites, which holds only while they share a single texture.
        var pixels = Read(sprites[0].Batched);
        foreach (var (sprite, seed) in sprites)
        {
            var (left, bottom) = Place(sprite);
            Assert.True(sprite.IsCreated);
            // Two opposite corners and a point inside show a shifted, cut or overwritten picture.
            foreach (var (x, y) in new[] { (0, 0), (sprite.Width - 1, sprite.Height - 1), (7, 3) })
                Assert.Equal(new Color32((byte)(x * 7 + seed), (byte)(y * 5), (byte)(seed * 31), 255), pixels[left + x, bottom + y]);
        }
    }

    [Fact]
    public void A_released_sprite_comes_back_until_its_place_is_needed()
    {
        // Without padding a picture of 256 fills the whole atlas, so anything that comes next
        // needs its place.
        var options = new DynamicSpriteBatchOptions { MaxTextureSize = 256, InitialTextureWidth = 256, InitialTextureHeight = 256, PaddingSize = 0 };
        using var batch = new DynamicSpriteBatch(options);
        var red = Plain(Red, 256);
        batch.Batch(red).Dispose();
        DynamicSpriteBatch.Sync();
        var again = batch.Batch(red);
        // No Sync lies between: the released pixels were still there and are taken up again.
        Assert.True(again.IsCreated);
        again.Dispose();

        var small = batch.Batch(Plain(Blue, 20));
        DynamicSpriteBatch.Sync();
        var pixels = Read(small);
        // Blue covers 0 to 19. The pixel at 20 is empty, so the red that lay there was wiped
        // before the place was used again.
        Assert.Equal((Blue, default), (pixels[19, 19], pixels[20, 20]));
        Assert.False(batch.Batch(red).IsCreated);
    }

    [Fact]
    public void A_full_atlas_gets_another_texture()
    {
        var options = new DynamicSpriteBatchOptions { MaxTextureSize = 256, InitialTextureWidth = 256, InitialTextureHeight = 256 };
        using var batch = new DynamicSpriteBatch("faces", options);
        // Four pictures of 120 fit into 256 by 256, two by two; the fifth opens the second
        // texture.
        var sprites = Enumerable.Range(0, 5).Select(i => batch.Batch(Picture(120, 120, i))).ToList();
        Assert.Equal(["DSH<faces>+0", "DSH<faces>+1"], sprites.Select(sprite => sprite.Texture!.Name).Distinct());
        Assert.Equal("Sprite is too large to be batched.", Assert.Throws<ArgumentException>(() => batch.Batch(Picture(257, 2))).Message);
        // The batch has taken the options over, and from then on they are read-only.
        Assert.Throws<InvalidOperationException>(() => options.PaddingSize = 2);
        // The using statement disposes the batch once more at the end, so a second Dispose must do
        // no harm.
        batch.Dispose();
        // A disposed batch leaves its sprites without a texture; only after its own Dispose does a
        // sprite refuse to be read.
        Assert.Null(sprites[0].Texture);
        sprites[0].Dispose();
        Assert.Throws<ObjectDisposedException>(() => sprites[0].UVRect);
        Assert.Throws<ObjectDisposedException>(() => batch.Batch(Picture(2, 2)));
    }

    [Theory]
    [InlineData(4096, 256, 4, 128, 0.25, null)]
    [InlineData(4097, 256, 4, 128, 0.25, "MaxTextureSize must be a number between 256 and 4096.")]
    [InlineData(2048, 255, 4, 128, 0.25, "InitialTextureWidth and InitialTextureHeight must be a number between 256 and MaxTextureSize.")]
    [InlineData(2048, 256, 5, 128, 0.25, "PaddingSize must be a number between 0 and 4.")]
    [InlineData(2048, 256, 0, 15, 0.25, "PackingSize must be a number between 16 and 128.")]
    [InlineData(2048, 256, 0, 16, 1.5, "RenderScale must be a number between 0.25 and 1.")]
    public void Options_are_checked_when_they_are_applied(int most, int width, int padding, int packing, double scale, string? message)
    {
        // The setters take wrong values without complaint; only ValidateAndMarkAsReadOnly throws.
        // Each failing row breaks one limit by itself, such as 4097 over 4096.
        var options = new DynamicSpriteBatchOptions { MaxTextureSize = most, InitialTextureWidth = width, PaddingSize = padding, PackingSize = packing, RenderScale = scale };
        if (message == null) options.ValidateAndMarkAsReadOnly();
        else Assert.StartsWith(message, Assert.Throws<ArgumentOutOfRangeException>(options.ValidateAndMarkAsReadOnly).Message);
    }
}
