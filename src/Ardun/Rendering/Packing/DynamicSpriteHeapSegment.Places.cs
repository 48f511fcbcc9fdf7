using System;
using Engine;

namespace Ardun.Rendering;

/// <summary>
/// How places are found: the texture is divided into lines, a line into blocks. Sprites go into the first line that is high enough;
/// what nobody uses is given away only when there is no free place; then the texture grows.
/// </summary>
public sealed partial class DynamicSpriteHeapSegment
{
    /// <summary>Gives a sprite that has no place yet one, and has its pixels copied there.</summary>
    /// <param name="sourceUv">Its part of the source, 0 to 1.</param>
    /// <param name="uvRect">Its place in the texture, 0 to 1.</param>
    public bool TryAllocTexture(string name, Texture source, Area sourceUv, out Area uvRect)
    {
        lock (syncRoot)
        {
            uvRect = default;
            var width = Options.ApplyRenderScale(source.Width * sourceUv.Width);
            var height = Options.ApplyRenderScale(source.Height * sourceUv.Height);
            HeapBlock? block;
            int left, bottom;
            while ((block = TryAlloc(width, height, out left, out bottom)) == null)
            {
                if (!TryExpand()) return false;
            }
            block.Alloc(left, bottom, width, height);
            var allocation = block.Allocation!;
            allocation.Name = name;
            allocations.Add(name, allocation);
            pendingContentChanges.Add(name);
            if (Options.ShowDebugGuidelines) pipeline.PushDrawDebugInstruction(TextureHelper.ActiveGuideline, CellOf(block));
            pipeline.PushDrawInstruction(source, sourceUv, PixelsOf(allocation), Options.RenderMaterialCopy);
            uvRect = Share(PixelsOf(allocation));
            return true;
        }
    }

    HeapBlock? TryAlloc(int width, int height, out int paddingLeft, out int paddingBottom)
    {
        var padding = Options.PaddingSize;
        var request = new HeapRequest(GetPackedSize(width), GetPackedSize(width + padding), width, padding);
        int lowest = GetPackedSize(height), above = GetPackedSize(height + padding);
        paddingLeft = paddingBottom = 0;

        var unused = FindUnusedLine(lowest, above);
        for (var i = 0; i < lines.Count; i++)
        {
            var needed = i == 0 ? lowest : above;
            if (lines[i].IsUnused || lines[i].Height < needed || unused >= 0 && lines[i].Height / 2 >= needed) continue;
            paddingBottom = i == 0 ? 0 : padding;
            if (lines[i].TryAllocBlock(request, out paddingLeft) is { } found) return found;
        }
        if (unused >= 0) Cut(unused, unused == 0 ? lowest : above, merge: false);
        else unused = TryMergeCollectableLines(lowest, above);
        paddingBottom = unused <= 0 ? 0 : padding;
        if (unused < 0) return null;
        lines[unused].IsUnused = false;
        return lines[unused].TryAllocBlock(request, out paddingLeft);
    }

    int FindUnusedLine(int lowest, int above)
    {
        var best = -1;
        for (var i = 0; i < lines.Count; i++)
        {
            if (lines[i].IsUnused && lines[i].Height >= (i == 0 ? lowest : above) && (best < 0 || lines[i].Height < lines[best].Height)) best = i;
        }
        return best;
    }

    /// <summary>Makes one line of neighbouring ones that nobody uses any more. The lowest such run that is high enough, or -1.</summary>
    int TryMergeCollectableLines(int lowest, int above)
    {
        var (best, bestHeight) = (-1, int.MaxValue);
        var (start, height) = (0, 0);
        for (var i = 0; i <= lines.Count; i++)
        {
            if (i < lines.Count && lines[i].IsCollectable)
            {
                height += lines[i].Height;
                continue;
            }
            if (height >= (start == 0 ? lowest : above) && height < bestHeight && height > 0) (best, bestHeight) = (start, height);
            (start, height) = (i + 1, 0);
        }
        if (best < 0) return -1;

        var needed = best == 0 ? lowest : above;
        var line = lines[best];
        if (!line.IsUnused) line.ClearBlocks();
        while (line.Height < needed)
        {
            if (!lines[best + 1].IsUnused) lines[best + 1].ClearBlocks();
            line.Grow(line.Height + lines[best + 1].Height);
            lines.RemoveAt(best + 1);
        }
        Cut(best, needed, merge: true);
        return best;
    }

    /// <summary>Takes what the line has too much of away from its upper edge.</summary>
    void Cut(int index, int height, bool merge)
    {
        if (lines[index].Height == height) return;
        if (merge && index + 1 < lines.Count && lines[index + 1].IsUnused) lines[index].DivideMerge(height, lines[index + 1]);
        else lines.Insert(index + 1, lines[index].Divide(height));
    }

    /// <summary>Doubles the shorter side, the width first.</summary>
    bool TryExpand()
    {
        var most = Options.MaxTextureSize;
        if (Width == most && Height == most) return false;
        if (Width > Height)
        {
            var height = Math.Min(most, Height * 2);
            if (lines[^1].IsUnused) lines[^1].Grow(lines[^1].Height + height - Height);
            else lines.Add(new HeapLine(this, Height, height - Height, Width));
            Height = height;
        }
        else
        {
            Width = Math.Min(most, Width * 2);
            foreach (var line in lines) line.ExpandWidth(Width);
        }
        pendingExpanded = true;
        pipeline.PushExpandInstruction(Width, Height);
        return true;
    }

    int GetPackedSize(int size) => Options.UseCompactLayout ? size : (size + Options.PackingSize - 1) / Options.PackingSize * Options.PackingSize;
}
