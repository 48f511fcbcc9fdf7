using System;

namespace Engine;

/// <summary>A text that is being typed: caret, selection and the unfinished part of an input method. Counts in UTF-16 units.</summary>
public sealed class TextEditor
{
    string text = "";

    /// <summary>Answers which character to insert at an index of a text for a typed one; 0 for none.</summary>
    public Func<string, int, char, char>? Filter { get; set; }

    /// <summary>0 = none.</summary>
    public int Limit { get; set; }

    public string Text
    {
        get => text;
        set
        {
            text = value;
            Caret = Math.Min(Caret, text.Length);
            Anchor = Math.Min(Anchor, text.Length);
        }
    }

    public int Caret { get; private set; }

    /// <summary>The other end of the selection; equal to the caret when nothing is selected.</summary>
    public int Anchor { get; private set; }

    public int Start => Math.Min(Caret, Anchor);

    public int End => Math.Max(Caret, Anchor);

    public string Selected => text[Start..End];

    /// <summary>What an input method still works on, standing at the caret.</summary>
    public string Composition { get; private set; } = "";

    /// <summary>The caret within the composition.</summary>
    public int CompositionCaret { get; private set; }

    /// <summary>The text with the unfinished part in its place.</summary>
    public string Shown => Composition.Length == 0 ? text : text[..Start] + Composition + text[End..];

    public void Compose(string value, int caret)
    {
        Composition = value;
        CompositionCaret = Math.Clamp(caret, 0, value.Length);
    }

    /// <summary>Puts the caret somewhere, never into the middle of a pair of surrogates.</summary>
    public void Place(int caret, bool select = false)
    {
        caret = Math.Clamp(caret, 0, text.Length);
        if (caret > 0 && caret < text.Length && char.IsSurrogatePair(text[caret - 1], text[caret])) caret--;
        Caret = caret;
        if (!select) Anchor = caret;
    }

    public void SelectAll() => (Anchor, Caret) = (0, text.Length);

    /// <summary>Moves over one character, or to the edge of the selection.</summary>
    public void Step(int way, bool select)
    {
        if (Caret != Anchor && !select) Place(way < 0 ? Start : End);
        else Place(way < 0 ? Before(Caret) : After(Caret), select);
    }

    /// <summary>Puts text in the place of the selection, character by character through the filter, up to the limit.</summary>
    public void Insert(string value)
    {
        Composition = "";
        DeleteSelection();
        foreach (var typed in value.Replace("\r\n", "\n"))
        {
            var letter = typed == '\r' ? '\n' : typed;
            if (letter < ' ' && letter != '\n') continue;
            if (Filter != null) letter = Filter(text, Caret, letter);
            if (letter == 0) continue;
            if (Limit > 0 && text.Length >= Limit) break;
            text = text.Insert(Caret, letter.ToString());
            Caret = Anchor = Caret + 1;
        }
        // A limit may have cut a pair in two.
        if (Caret > 0 && char.IsHighSurrogate(text[Caret - 1]) && (Caret == text.Length || !char.IsLowSurrogate(text[Caret]))) Delete(-1);
    }

    /// <summary>Deletes the selection, else the character before or behind the caret.</summary>
    public void Delete(int way)
    {
        if (Caret == Anchor) Anchor = way < 0 ? Before(Caret) : After(Caret);
        DeleteSelection();
    }

    void DeleteSelection()
    {
        var start = Start;
        text = text.Remove(start, End - start);
        Caret = Anchor = start;
    }

    int Before(int index) => index > 1 && char.IsSurrogatePair(text[index - 2], text[index - 1]) ? index - 2 : Math.Max(0, index - 1);

    int After(int index) => index + 1 < text.Length && char.IsSurrogatePair(text[index], text[index + 1]) ? index + 2 : Math.Min(text.Length, index + 1);
}
