/*
 * Builds a screen in code, without layouts: one ground, and 130 cells of plate, picture and text
 * below a mask. It is timed at rest, with 20 texts moving and with the mask moving. Add makes the
 * parts and MakePlate their sprites, which the cells share. One Mover serves both moving cases,
 * and only its Places are exchanged.
 */
using System;
using System.Numerics;
using Engine;
using Halvo.Desktop;

namespace Bench;

/// <summary>A crowded screen of 400 graphics: plates, pictures and texts in groups and masks, at rest and with a few of them moving.</summary>
public sealed class InterfaceBench : IBench
{
    const int Cells = 130;

    public string Name => "interface";

    public void Run(Table table)
    {
        using var host = Frames.Open();
        var eye = new SceneObject("Eye").Add<Camera>();
        eye.Placement.LocalPosition = new Vector3(0, 0, -10);
        eye.ClearColor = Color.Black;
        Camera.Main = eye;
        // Loads a font only if none is set yet; a missing font file ends the bench with an
        // exception.
        Font.Main ??= FindFont();
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        var ground = Add<Image>(canvas.Object, 0, 0, 1136, 640);
        ground.Sprite = MakePlate(512, new Color32(60, 80, 140));
        var plate = MakePlate(48, new Color32(240, 240, 250));
        var picture = MakePlate(32, new Color32(250, 160, 40));
        var mask = Add<RectMask>(canvas.Object, 0, 0, 1100, 600);
        for (var i = 0; i < Cells; i++)
        {
            // Thirteen columns and ten rows around the middle of the mask, x from -504 to 504 and
            // y from -261 to 261. Cell 14 is column 1 of row 1, at -420 and -203.
            var cell = Add<Image>(mask.Object, i % 13 * 84 - 504, i / 13 * 58 - 261, 80, 54);
            cell.Sprite = plate;
            Add<Image>(cell.Object, -24, 0, 28, 28).Sprite = picture;
            var text = Add<Text>(cell.Object, 14, 0, 44, 30);
            (text.Value, text.Color, text.Size) = ($"戦{i}", Color.Black, 16);
        }
        table.Measure($"{Cells * 3 + 1} graphics at rest", host);
        var mover = canvas.Object.Add<Mover>();
        // The range copies the first 20 places and would throw if there were fewer texts.
        mover.Places = canvas.Object.GetAllBelow<Text>().ConvertAll(text => text.Rect).ToArray()[..20];
        table.Measure("20 texts moving", host);
        // The cells move with the mask that holds them, though just one place is changed. The
        // ground lies beside the mask and stays.
        mover.Places = [mask.Rect];
        table.Measure("everything moving", host);
    }

    static T Add<T>(SceneObject parent, float x, float y, float width, float height) where T : Component, new()
    {
        var part = new SceneObject(typeof(T).Name, parent).Add<T>();
        part.Rect.AnchoredPosition = new Vector2(x, y);
        part.Rect.SizeDelta = new Vector2(width, height);
        return part;
    }

    static Font? FindFont()
    {
        // Without a repository folder the path is relative to the working directory.
        var file = System.IO.Path.Combine(Folders.Repository ?? "", "content/node_modules/@expo-google-fonts/m-plus-rounded-1c/800ExtraBold/MPLUSRounded1c_800ExtraBold.ttf");
        return System.IO.File.Exists(file) ? Font.Load(file) : throw new InvalidOperationException("Build the content first: the fonts are missing.");
    }

    /// <summary>A rounded plate whose edges keep their size.</summary>
    static Sprite MakePlate(int size, Color32 color)
    {
        var pixels = new Pixels(size, size);
        var half = size / 2f;
        for (var y = 0; y < size; y++)
            for (var x = 0; x < size; x++)
            {
                // How far the pixel lies outside the inner square, which ends 10 before each edge.
                // For size 48, pixel (0, 0) is 9.5 off both ways, 13.4 in all, and becomes clear;
                // the middle of an edge is 9.5 off and gets alpha 127.
                var corner = Vector2.Max(new Vector2(MathF.Abs(x + 0.5f - half), MathF.Abs(y + 0.5f - half)) - new Vector2(half - 10), Vector2.Zero);
                pixels[x, y] = color with { A = (byte)(Math.Clamp(10 - corner.Length(), 0, 1) * 255) };
            }
        // The border equals the corner radius of 10, so that stretching leaves the corners alone.
        return new Sprite(new Texture(pixels, "plate"), border: new Border(10, 10, 10, 10));
    }

    sealed class Mover : Component
    {
        public UiRect[] Places { get; set; } = [];

        protected override void OnUpdate()
        {
            // This is added to the place in each update, at most half a unit either way, so the
            // parts swing instead of drifting off.
            var shift = MathF.Sin((float)Time.Now * 3) * 0.5f;
            foreach (var place in Places) place.AnchoredPosition += new Vector2(shift, 0);
        }
    }
}
