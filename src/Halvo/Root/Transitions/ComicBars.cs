using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Five slanted curtains in the colours of the factions that run over the screen from left to right, and on until it is free again.</summary>
public sealed class ComicBars : Graphic
{
    const int Count = 5;

    /// <summary>The part of the way between two curtains.</summary>
    const float Stagger = 0.1f;
    const float InkWidth = 9;
    const float Slant = 0.25f;

    static readonly Color32 Ink = HouseColours.Ink;

    static readonly Color32[] Colors = [Engine.Color.Parse("#FFC21A"), HouseColours.Blue, HouseColours.Green, Engine.Color.Parse("#7A45E0"), HouseColours.Red];

    float progress;

    /// <summary>0 = free, 1 = covered in this graphic's own colour, 2 = free again.</summary>
    public float Progress
    {
        get => progress;
        set
        {
            if (progress == value) return;
            progress = value;
            MarkVertices();
        }
    }

    protected override void BuildMesh(MeshBuilder mesh)
    {
        if (progress is <= 0 or >= 2) return;
        for (var i = 0; i < Count; i++)
        {
            var isLast = i == Count - 1;
            // The one on top comes last and goes first.
            var (from, to) = progress <= 1 ? (0f, Way(progress, i)) : (Way(progress - 1, Count - 1 - i), 1f);
            if (to <= from) continue;
            AddCurtain(mesh, from, to, Ink, InkWidth);
            AddCurtain(mesh, from, to, isLast ? Color : Colors[i], 0);
        }
    }

    static float Way(float progress, int place)
    {
        var t = Math.Clamp((progress - place * Stagger) / (1 - (Count - 1) * Stagger), 0, 1);
        return (float)Eases.At(Ease.InOutSine, t);
    }

    /// <summary>Ends at 0 and 1 lie outside the screen, slant included.</summary>
    void AddCurtain(MeshBuilder mesh, float from, float to, Color32 color, float margin)
    {
        var area = Rect.Area;
        var lean = area.Height * Slant;
        var way = area.Width + lean + 2 * InkWidth;
        var (left, right) = (area.X - lean - InkWidth + way * from - margin, area.X - lean - InkWidth + way * to + margin);
        var a = mesh.Add(new Vector2(left, area.Y), color, default);
        var b = mesh.Add(new Vector2(left + lean, area.Top), color, default);
        var c = mesh.Add(new Vector2(right + lean, area.Top), color, default);
        var d = mesh.Add(new Vector2(right, area.Y), color, default);
        mesh.AddTriangle(a, b, c);
        mesh.AddTriangle(a, c, d);
    }
}
