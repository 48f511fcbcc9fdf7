using System;
using System.Numerics;
using Engine;

namespace Halvo.Desktop.Bench;

/// <summary>Many sprites of one texture, tinted, slightly turned, all moving.</summary>
public sealed class SpriteBench : IBench
{
    static readonly (int Count, int Size)[] cases = [(300, 100), (3000, 40), (10000, 16), (30000, 4)];

    public string Name => "sprites";

    public void Run(BenchTable table)
    {
        foreach (var (count, size) in cases)
        {
            using var host = new EngineHost(new HostOptions { Window = true, Title = "bench" });
            if (host.GraphicsError != null) throw new InvalidOperationException(host.GraphicsError);
            var eye = new SceneObject("Eye").Add<Camera>();
            eye.Placement.LocalPosition = new Vector3(0, 0, -10);
            eye.ClearColor = Color.Black;
            var swarm = new SceneObject("Swarm").Add<Swarm>();
            swarm.Fill(count, size);
            table.Add(Name, $"{count} of {size} px", FrameFigures.Measure(host), Check(host, swarm));
        }
    }

    /// <summary>Shows one sprite after the other alone and looks whether it is there.</summary>
    static string Check(EngineHost host, Swarm swarm)
    {
        var (shown, missing) = swarm.Count(host);
        return missing == 0 ? $"all {shown} drawn" : $"{missing} MISSING";
    }

    sealed class Swarm : Component
    {
        SpriteRenderer[] sprites = [];
        Vector3[] speeds = [];
        float[] angles = [];

        public void Fill(int count, int size)
        {
            var random = new Random(1);
            var picture = new Sprite(MakePicture(64));
            sprites = new SpriteRenderer[count];
            speeds = new Vector3[count];
            angles = new float[count];
            for (var i = 0; i < count; i++)
            {
                var sprite = sprites[i] = new SceneObject("Sprite", Object).Add<SpriteRenderer>();
                sprite.Sprite = picture;
                sprite.Color = new Color(random.NextSingle(), random.NextSingle(), random.NextSingle(), 0.5f + random.NextSingle() / 2);
                sprite.Placement.LocalPosition = new Vector3(random.NextSingle() * 11.36f - 5.68f, random.NextSingle() * 6.4f - 3.2f, 0);
                sprite.Placement.LocalScale = new Vector3(size / 64f, size / 64f, 1);
                speeds[i] = new Vector3(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f, 0);
                angles[i] = random.NextSingle() * 30 - 15;
            }
        }

        protected override void OnUpdate()
        {
            var step = Time.Delta;
            for (var i = 0; i < sprites.Length; i++)
            {
                var place = sprites[i].Placement;
                var position = place.LocalPosition + speeds[i] * step;
                if (MathF.Abs(position.X) > 5.68f) speeds[i].X = -speeds[i].X;
                if (MathF.Abs(position.Y) > 3.2f) speeds[i].Y = -speeds[i].Y;
                angles[i] += step * 10;
                place.LocalPosition = position;
                place.LocalAngles = new Vector3(0, 0, angles[i]);
            }
        }

        /// <summary>Gives every sprite a colour and a place of its own in a grid, and reads the picture back.</summary>
        public (int Shown, int Missing) Count(EngineHost host)
        {
            const int columns = 280, step = 4;
            var missing = 0;
            for (var i = 0; i < sprites.Length; i++)
            {
                var place = sprites[i].Placement;
                place.LocalPosition = new Vector3((i % columns * step + 2 - 568) / 100f, (i / columns * step + 2 - 320) / 100f, 0);
                place.LocalAngles = default;
                place.LocalScale = new Vector3(3 / 64f, 3 / 64f, 1);
                sprites[i].Color = Code(i);
                speeds[i] = default;
                angles[i] = 0;
            }
            Time.Scale = 0;
            host.Step();
            var picture = host.Capture();
            for (var i = 0; i < sprites.Length; i++)
            {
                var found = picture[i % columns * step + 2, i / columns * step + 2];
                var wanted = Code(i);
                if (Math.Abs(found.R - wanted.R) + Math.Abs(found.G - wanted.G) + Math.Abs(found.B - wanted.B) > 6) missing++;
            }
            return (sprites.Length, missing);
        }

        static Color32 Code(int i) => new((byte)(64 + i % 12 * 16), (byte)(64 + i / 12 % 12 * 16), (byte)(64 + i / 144 % 12 * 16));

        static Texture MakePicture(int size)
        {
            var pixels = new Pixels(size, size);
            for (var y = 0; y < size; y++)
                for (var x = 0; x < size; x++)
                {
                    var distance = new Vector2(x - size / 2f + 0.5f, y - size / 2f + 0.5f).Length() / (size / 2f);
                    pixels[x, y] = new Color32(255, 255, 255, (byte)(Math.Clamp((1 - distance) * 16, 0, 1) * 255));
                }
            return new Texture(pixels, "disc");
        }
    }
}
