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

    Group[] groups = new Group[32];
    (DrawPiece Piece, int Next)[] pieces = new (DrawPiece, int)[256];
    int groupCount;
    int pieceCount;

    public bool IsEmpty => pieceCount == 0;

    public void Add(DrawPiece piece)
    {
        if (pieceCount == pieces.Length) Array.Resize(ref pieces, pieceCount * 2);
        var place = pieceCount++;
        pieces[place] = (piece, -1);
        var (min, max) = (new Vector2(piece.Min.X, piece.Min.Y), new Vector2(piece.Max.X, piece.Max.Y));
        var page = (piece.Texture ?? Texture.White).Page;
        for (var i = groupCount - 1; i >= Math.Max(groupCount - LookBack, 0); i--)
        {
            ref var group = ref groups[i];
            if (group.Page == page && group.Material == piece.Material && group.Mask == piece.Mask)
            {
                pieces[group.Last].Next = place;
                group.Last = place;
                (group.Min, group.Max) = (Vector2.Min(group.Min, min), Vector2.Max(group.Max, max));
                return;
            }
            if (min.X < group.Max.X && max.X > group.Min.X && min.Y < group.Max.Y && max.Y > group.Min.Y) break;
        }
        if (groupCount == groups.Length) Array.Resize(ref groups, groupCount * 2);
        groups[groupCount++] = new Group { Page = page, Material = piece.Material, Mask = piece.Mask, First = place, Last = place, Min = min, Max = max };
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

    struct Group
    {
        public TexturePage Page;
        public Material? Material;
        public DrawMask? Mask;
        public int First;
        public int Last;
        public Vector2 Min;
        public Vector2 Max;
    }
}
