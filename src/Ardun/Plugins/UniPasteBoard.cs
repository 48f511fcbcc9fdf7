/*
 * Hands text to the phone's clipboard through a static plugin call. An InvalidOperationException
 * ends here, so the caller cannot tell that the text was not set.
 */
using System;
using Engine;

namespace Ardun.Plugins;

public static class UniPasteBoard
{
    const string PluginClassName = "com.ardun.plugins.PasteBoard";

    /// <summary>A failure is logged; the next attempt begins anew.</summary>
    public static void setClipBoardString(string text)
    {
        try
        {
            Phone.Static(PluginClassName).Call("setClipBoardString", text);
        }
        catch (InvalidOperationException error)
        {
            Debug.LogError(error.Message);
        }
    }
}
