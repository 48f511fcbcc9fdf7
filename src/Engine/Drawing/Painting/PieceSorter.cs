using System;
using System.Numerics;

namespace Engine;

/// <summary>
/// Gathers pieces that may be drawn together: one that touches nothing in between joins an earlier group of its kind.
/// Rows of a list with plates, pictures and texts need three draw calls that way, not three each.
/// </summary>
sealed class PieceSorter
{
    const int LookBack = 12;
    const int MostCompared = 200;

    Group[] groups = new Group[32];
    Entry[] pieces = new Entry[256];
    int groupCount;
    int pieceCount;

    public bool IsEmpty => pieceCount == 0;

    /// <param name="piece">What is drawn.</param>
    /// <param name="box">Where it shows: left, bottom, negative right, negative top.</param>
    public void Add(DrawPiece piece, Vector4 box)
    {
        if (pieceCount == pieces.Length) Array.Resize(ref pieces, pieceCount * 2);
        var place = pieceCount++;
        pieces[place] = new Entry { Piece = piece, Box = box, Before = -1, Next = -1 };
        var page = (piece.Texture ?? Texture.White).Page;
        for (var i = groupCount - 1; i >= Math.Max(groupCount - LookBack, 0); i--)
        {
            ref var group = ref groups[i];
            if (group.Page == page && group.Mask == piece.Mask && Material.AreAlike(group.Material, piece.Material))
            {
                pieces[group.Last].Next = place;
                pieces[place].Before = group.Last;
                group.Last = place;
                group.Box = Vector4.Min(group.Box, box);
                return;
            }
            if (Overlap(group.Box, box) && Touches(group, box)) break;
        }
        if (groupCount == groups.Length) Array.Resize(ref groups, groupCount * 2);
        groups[groupCount++] = new Group { Page = page, Material = piece.Material, Mask = piece.Mask, First = place, Last = place, Box = box };
    }

    /// <summary>All four edges are compared at once.</summary>
    static bool Overlap(Vector4 a, Vector4 b) => Vector4.LessThanAll(a, -new Vector4(b.Z, b.W, b.X, b.Y));

    bool Touches(in Group group, Vector4 box)
    {
        var place = group.Last;
        for (var left = MostCompared; place >= 0; place = pieces[place].Before)
            if (--left < 0 || Overlap(pieces[place].Box, box)) return true;
        return false;
    }

    /// <summary>Hands everything over in the new order and forgets it.</summary>
    public void Flush(DrawList list)
    {
        for (var i = 0; i < groupCount; i++)
            for (var place = groups[i].First; place >= 0; place = pieces[place].Next) list.Write(pieces[place].Piece);
        Array.Clear(groups, 0, groupCount);
        Array.Clear(pieces, 0, pieceCount);
        (groupCount, pieceCount) = (0, 0);
    }

    struct Entry
    {
        public DrawPiece Piece;
        public Vector4 Box;
        public int Before;
        public int Next;
    }

    struct Group
    {
        public TexturePage Page;
        public Material? Material;
        public DrawMask? Mask;
        public int First;
        public int Last;
        public Vector4 Box;
    }
}
