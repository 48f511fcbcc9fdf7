using System;
using System.Collections.Concurrent;
using System.Collections.Generic;

namespace Engine;

/// <summary>
/// What the graphics device knows of pictures: premultiplied pixels that one texture owns or many small ones share.
/// Pixels wait here until the page is drawn with for the first time.
/// </summary>
sealed class TexturePage(int width, int height, float fineness = 1)
{
    public int Width { get; } = width;

    /// <summary>Without the rows that the device need not have.</summary>
    public int Height { get; private set; } = height;

    /// <summary>Real pixels for each of its own, in each direction: what is stored or drawn anew is as fine as the window shows it.</summary>
    public float Fineness { get; set; } = fineness;

    public int RealWidth => (int)MathF.Round(Width * Fineness);

    public int RealHeight => (int)MathF.Round((Below + Height) * Fineness) - RealBelow;

    /// <summary>The real height of the whole, of which <see cref="RealBelow"/> rows are missing at the lower end.</summary>
    public int RealWhole => (int)MathF.Round(Whole * Fineness);

    public int RealBelow => (int)MathF.Round(Below * Fineness);

    int Whole { get; } = height;

    int Below { get; set; }

    /// <summary>From now on the device has only these rows, counted from the lower end of the whole. It must not have any yet.</summary>
    public void Narrow(int from, int to) => (Below, Height) = (from, to - from);

    /// <summary>Premultiplied. Null once the device has them and nobody reads them.</summary>
    public Color32[]? Data { get; set; }

    public bool KeepData { get; set; }

    /// <summary>What was read from <see cref="Store"/>, until the device has it.</summary>
    public PixelBlock? Arrived { get; private set; }

    /// <summary>Stays smooth when it is shown small: the device then also has smaller sizes of it.</summary>
    public bool CanShrink => Store != null;

    /// <summary>It has been shown small.</summary>
    public bool HasSmaller { get; set; }

    /// <summary>Where the pixels are stored. What has it is read when it is drawn, and may leave the device while nobody looks at it.</summary>
    public StoredPixels? Store { get; init; }

    /// <summary>White in different strengths, as letters are: the device keeps a quarter of the memory.</summary>
    public bool IsWhite { get; init; }

    /// <summary>The device's frame in which it was last needed.</summary>
    public int LastFrame { get; set; }

    /// <summary>Is neither on the device nor on its way there.</summary>
    public bool IsAway => Store != null && Handle == 0 && Arrived == null && !Retired;

    /// <summary>Somebody shows it. What is only loaded stays away from the device: of all the faces of a person, one is seen.</summary>
    public bool IsWanted { get; private set; }

    /// <summary>Rows that have to be sent to the device.</summary>
    public int DirtyFrom { get; private set; } = int.MaxValue;

    public int DirtyTo { get; private set; }

    /// <summary>No pixel lets anything shine through. Unknown, and thus false, for what the device draws itself.</summary>
    public bool IsOpaque { get; set; }

    public TextureWrap Wrap
    {
        get;
        set => (field, LookChanged) = (value, LookChanged || value != field);
    }

    public TextureFilter Filter
    {
        get;
        set => (field, LookChanged) = (value, LookChanged || value != field);
    }

    /// <summary>Wrap or filter has to be told to the device.</summary>
    public bool LookChanged { get; set; }

    /// <summary>The device has newer pixels than <see cref="Data"/>.</summary>
    public bool IsAhead { get; set; }

    public uint Handle { get; set; }

    /// <summary>Set once the page has been drawn into.</summary>
    public uint Framebuffer { get; set; }

    public uint StencilBuffer { get; set; }

    /// <summary>Pages without textures whose place on the device is still to be freed.</summary>
    public static List<TexturePage> Unused { get; } = [];

    int textures;

    /// <summary>No texture shows it any more, and none may begin to.</summary>
    public bool Retired { get; private set; }

    public void Join() => textures++;

    public void Leave()
    {
        if (--textures > 0) return;
        Retired = true;
        LetGo();
        Store?.Forget();
        MarkClean();
        if (Handle != 0) Unused.Add(this);
    }

    public bool IsDirty => DirtyTo > DirtyFrom;

    /// <summary>Begins to read on another thread what will be drawn soon, or perhaps. May be called from any thread.</summary>
    public void ReadAhead(bool isWanted = true, bool isDrawn = false)
    {
        IsWanted |= isWanted;
        if (IsAway) Store!.Begin(this, isDrawn);
    }

    /// <summary>Brings a page that <see cref="IsAway"/> back; waits if its pixels are just being read.</summary>
    public void Return()
    {
        (Arrived, IsOpaque, Fineness) = Store!.Take();
        MarkDirty(0, RealHeight);
    }

    /// <summary>Its pixels need not lie in main memory any longer.</summary>
    public void LetGo()
    {
        Data = null;
        Arrived?.Dispose();
        Arrived = null;
    }

    /// <summary>Pages that the device has not seen yet.</summary>
    public static ConcurrentQueue<TexturePage> Waiting { get; } = [];

    public void MarkDirty(int from, int to)
    {
        if (Handle == 0 && !IsDirty) Waiting.Enqueue(this);
        DirtyFrom = Math.Min(DirtyFrom, from);
        DirtyTo = Math.Max(DirtyTo, to);
    }

    /// <summary>The lowest of the changed rows are sent.</summary>
    public void MarkClean(int rows) => DirtyFrom += rows;

    public void MarkClean() => (DirtyFrom, DirtyTo) = (int.MaxValue, 0);
}
