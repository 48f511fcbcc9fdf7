using System;

namespace Halvo.Server;

/// <summary>Something cannot happen though its time has come. Nothing else must suffer from it: all is undone, and happens again without it.</summary>
sealed class DueFault(string what, Action giveUp, Exception inner) : Exception(what, inner)
{
    public void GiveUp() => giveUp();

    /// <param name="giveUp">Notes, outside the saved game, that it is not to be tried again.</param>
    public static void Try(Action act, string what, Action giveUp)
    {
        try
        {
            act();
        }
        // What the disk does not take happens later.
        catch (Exception e) when (!DiskSpace.IsOut(e) && !DiskSpace.IsClosed(e))
        {
            throw new DueFault(what, giveUp, e);
        }
    }
}
