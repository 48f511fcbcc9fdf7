/*
 * Measures how frames cost as sprites get more and smaller, and checks that none gets lost on the
 * way. For each case, CountMissing first draws the same number of sprites in a still grid on a
 * host of its own and compares the picture with the expected colours. Run then opens a second
 * host, lets a Swarm of that number move, and hands the count of missing sprites to the table
 * along with the measurement.
 */
using System;
using System.Numerics;
using Engine;

namespace Bench;

/// <summary>Many sprites of one texture, tinted, slightly turned, all moving. Afterwards the picture is read back to see whether all of them are drawn.</summary>
public sealed class SpriteBench : IBench
{
    /// <summary>
    /// From few large to many small: the squares cover 3.0, 4.8, 2.56 and 0.48 million pixels, so
    /// the load shifts from filling to the number of sprites.
    /// </summary>
    static readonly (int Count, int Size)[] cases = [(300, 100), (3000, 40), (10000, 16), (30000, 4)];

    public string Name => "sprites";

    public void Run(Table table)
    {
        foreach (var (count, size) in cases)
        {
            // Its host is disposed on return, before the one to be measured is opened.
            var missing = CountMissing(count);
            using var host = Frames.Open();
            var eye = new SceneObject("Eye").Add<Camera>();
            eye.Placement.LocalPosition = new Vector3(0, 0, -10);
            eye.ClearColor = Color.Black;
            var swarm = new SceneObject("Swarm").Add<Swarm>();
            swarm.Fill(count, size);
            table.Measure($"{count} of {size} px", host, ("missing", missing, ""));
        }
    }

    /// <summary>Gives every sprite a colour and a place of its own in a grid, and looks for it in the picture.</summary>
    static int CountMissing(int count)
    {
        // Cells of 4 pixels, 280 to a row, take 1120 of 1136 pixels in width. 30000 sprites need
        // 108 rows, 432 of 640 pixels; beyond 160 rows, or 44800 sprites, the grid would leave the
        // picture.
        const int columns = 280, step = 4;
        using var host = new EngineHost(new HostOptions());
        var eye = new SceneObject("Eye").Add<Camera>();
        eye.Placement.LocalPosition = new Vector3(0, 0, -10);
        var swarm = new SceneObject("Swarm").Add<Swarm>();
        // 3 pixels in a cell of 4 keep neighbours from covering each other.
        swarm.Fill(count, 3);
        for (var i = 0; i < count; i++)
        {
            var sprite = swarm.Sprites[i];
            // From pixels to units, 100 to one, with the origin in the middle of the picture.
            // Sprite 281 is in column 1, row 1, so at pixel (6, 6), which is (-5.62, -3.14). The
            // reading below has to use the same pixel.
            sprite.Placement.LocalPosition = new Vector3((i % columns * step + 2 - 568) / 100f, (i / columns * step + 2 - 320) / 100f, 0);
            sprite.Color = Code(i);
        }
        // With no time passing, OnUpdate returns early and the sprites stay in their grid,
        // unturned.
        Time.Scale = 0;
        host.Step();
        var picture = host.Capture();
        var missing = 0;
        for (var i = 0; i < count; i++)
        {
            var (found, wanted) = (picture[i % columns * step + 2, i / columns * step + 2], Code(i));
            // Allows for rounding in drawing: colours differ by at least 16 in some channel, so 6
            // in all cannot confuse two of them.
            if (Math.Abs(found.R - wanted.R) + Math.Abs(found.G - wanted.G) + Math.Abs(found.B - wanted.B) > 6) missing++;
        }
        return missing;
    }

    /// <summary>
    /// Counts in base 12, one digit to a channel: 30 gives (160, 96, 64). Channels stay between 64
    /// and 240, well away from black. Colours repeat after 1728 sprites, but neighbours in the grid
    /// always differ.
    /// </summary>
    static Color32 Code(int i) => new((byte)(64 + i % 12 * 16), (byte)(64 + i / 12 % 12 * 16), (byte)(64 + i / 144 % 12 * 16));

    sealed class Swarm : Component
    {
        /// <summary>
        /// Speeds, angles and Sprites share one index; Fill sets all three together.
        /// </summary>
        Vector3[] speeds = [];
        float[] angles = [];

        public SpriteRenderer[] Sprites { get; private set; } = [];

        public void Fill(int count, int size)
        {
            // A fixed seed gives the same swarm in each run, which keeps results comparable.
            // Adding or reordering draws changes the sprites that follow.
            var random = new Random(1);
            var picture = new Sprite(MakePicture(64));
            Sprites = new SpriteRenderer[count];
            speeds = new Vector3[count];
            angles = new float[count];
            for (var i = 0; i < count; i++)
            {
                var sprite = Sprites[i] = new SceneObject("Sprite", Object).Add<SpriteRenderer>();
                sprite.Sprite = picture;
                sprite.Color = new Color(random.NextSingle(), random.NextSingle(), random.NextSingle());
                sprite.Placement.LocalPosition = new Vector3(random.NextSingle() * 11.36f - 5.68f, random.NextSingle() * 6.4f - 3.2f, 0);
                // The picture is 64 pixels wide, so 16 pixels need a scale of 0.25.
                sprite.Placement.LocalScale = new Vector3(size / 64f, size / 64f, 1);
                speeds[i] = new Vector3(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f, 0);
                angles[i] = random.NextSingle() * 30 - 15;
            }
        }

        protected override void OnUpdate()
        {
            var step = Time.Delta;
            if (step == 0) return;
            for (var i = 0; i < Sprites.Length; i++)
            {
                var place = Sprites[i].Placement;
                var position = place.LocalPosition + speeds[i] * step;
                // Turns back at the edge of the picture, so that sprites stay in view and go on
                // being drawn. The new speed takes effect from the next step.
                if (MathF.Abs(position.X) > 5.68f) speeds[i].X = -speeds[i].X;
                if (MathF.Abs(position.Y) > 3.2f) speeds[i].Y = -speeds[i].Y;
                angles[i] += step * 10;
                place.LocalPosition = position;
                place.LocalAngles = new Vector3(0, 0, angles[i]);
            }
        }

        /// <summary>A disc that fills the picture, with a soft edge.</summary>
        static Texture MakePicture(int size)
        {
            var pixels = new Pixels(size, size);
            for (var y = 0; y < size; y++)
                for (var x = 0; x < size; x++)
                {
                    // Distance from the middle, 1 at the rim. The half moves to the centre of the
                    // pixel, so that 0 and 63 lie equally far out, at 31.5.
                    var distance = new Vector2(x - size / 2f + 0.5f, y - size / 2f + 0.5f).Length() / (size / 2f);
                    // Opaque up to 15/16 of the radius, then fading over the last 2 of 32 pixels;
                    // the corners lie beyond 1 and are clamped to clear.
                    pixels[x, y] = new Color32(255, 255, 255, (byte)(Math.Clamp((1 - distance) * 16, 0, 1) * 255));
                }
            return new Texture(pixels, "disc");
        }
    }
}
