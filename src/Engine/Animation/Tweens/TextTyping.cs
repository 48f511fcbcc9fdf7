/*
 * Cuts a text behind a given number of letters, so that a tween can move that number; the
 * constructor finds the cuts and the Shown setter applies them.
 */
using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>A text of which the first letters are shown.</summary>
internal sealed class TextTyping
{
    readonly Text text;
    readonly string value;
    /// <summary>
    /// Entry n is the index behind letter n. A letter, a tag of three characters and a letter give
    /// 0, 1, 5, so the tag comes with the letter behind it.
    /// </summary>
    readonly List<int> ends = [0];
    /// <summary>
    /// Starts at -1 so that the first write of 0 still empties the text.
    /// </summary>
    int shown = -1;

    public TextTyping(Text text, string value)
    {
        this.text = text;
        this.value = value;
        for (var i = 0; i < value.Length; i++)
        {
            if (text.RichText && value[i] == '<' && Markup.ReadTag(value.AsSpan(i)) is { Kind: not Markup.TagKind.None } tag)
            {
                i += tag.Length - 1;
                continue;
            }
            if (char.IsHighSurrogate(value[i]) && i + 1 < value.Length) i++;
            ends.Add(i + 1);
        }
    }

    public int Count => ends.Count - 1;

    public int Shown
    {
        get => 0;
        set
        {
            if (shown == value) return;
            shown = value;
            // At Count the whole string is taken, since tags behind the last letter lie beyond the
            // last cut.
            text.Value = value == Count ? this.value : this.value[..ends[value]];
        }
    }
}
