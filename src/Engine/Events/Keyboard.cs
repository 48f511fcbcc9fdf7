using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>The keys as they are in this frame.</summary>
public static class Keyboard
{
    static readonly bool[] held = new bool[Enum.GetValues<Key>().Length];
    static readonly List<Key> pressed = [];

    public static bool IsHeld(Key key) => held[(int)key];

    /// <summary>The key went down in this frame; repeats of a held key do not count.</summary>
    public static bool IsPressed(Key key) => pressed.Contains(key);

    public static bool IsShiftHeld => IsHeld(Key.LeftShift) || IsHeld(Key.RightShift);

    /// <summary>The player wants to go back: Escape went down, and no text field made use of it.</summary>
    public static bool IsBackPressed => IsPressed(Key.Escape);

    /// <summary>Somebody has made use of the key in this frame: nobody else sees it.</summary>
    public static void Use(Key key) => pressed.Remove(key);

    internal static void BeginFrame() => pressed.Clear();

    internal static void Take(in InputRecord record)
    {
        if (record.Kind == InputKind.KeyDown && !record.Repeated)
        {
            held[(int)record.Key] = true;
            pressed.Add(record.Key);
        }
        else if (record.Kind == InputKind.KeyUp) held[(int)record.Key] = false;
    }

    internal static void ReleaseAll() => Array.Clear(held);

    internal static void Reset()
    {
        ReleaseAll();
        pressed.Clear();
    }
}
