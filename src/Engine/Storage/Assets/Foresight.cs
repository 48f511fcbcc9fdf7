using System;
using System.Collections.Concurrent;
using System.Threading.Tasks;

namespace Engine;

/// <summary>
/// Reads on workers what a screen will ask for, while the main thread is busy with what comes before it. Layouts and compositions
/// are searched for names: whatever is a picture or a font is read ahead, whatever is a layout or a composition is searched in turn.
/// </summary>
sealed class Foresight(AssetShelf shelf)
{
    static readonly char[] ends = ['"', ' ', '\r', '\n', '\t'];

    readonly ConcurrentDictionary<string, bool> seen = new(StringComparer.Ordinal);
    readonly ConcurrentDictionary<int, bool> pages = [];

    /// <summary>Once for each name; may be called from any thread.</summary>
    public void Begin(string name)
    {
        if (!seen.ContainsKey(name)) Task.Run(() => Look(name));
    }

    void Look(string name)
    {
        if (!seen.TryAdd(name, true)) return;
        if (Layouts.TextOf(name) is { } layout) Search(layout);
        else
            foreach (var source in shelf.FindAll(name)) Read(source);
    }

    void Read(AssetSource source)
    {
        if (source.Kind == PackKind.Composition) Search(source.ReadText());
        else if (source.Kind == PackKind.Font) shelf.ReadAhead(typeof(Font), source);
        else if (source.Picture is { Page: >= 0 and var page })
        {
            if (pages.TryAdd(page, true)) shelf.Page(page).ReadAhead();
        }
        else if (source.Kind == PackKind.Picture) shelf.ReadAhead(typeof(Sprite), source);
    }

    void Search(string text)
    {
        for (int start = 0, end; start < text.Length; start = end + 1)
        {
            end = text.AsSpan(start).IndexOfAny(ends);
            end = end < 0 ? text.Length : start + end;
            if (text.AsSpan(start, end - start).Contains('/')) Look(text[start..end]);
        }
    }
}
