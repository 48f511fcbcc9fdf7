using System;
using Ardun.Practices.ServiceLocation;

namespace Tour.Soak;

static class Memory
{
    /// <summary>What the game keeps when the machine asks for room: sounds heard before go then. Pictures that wait for their first drawing are drawn.</summary>
    public static long Measure(Visitor visitor)
    {
        visitor.Host.RaiseLowMemory();
        ServiceLocator.Current.GetInstance<SceneManager>().CleanResources();
        visitor.Wait(0.2f);
        var draws = visitor.Host.DrawsPicture;
        visitor.Host.DrawsPicture = true;
        visitor.Wait(0.1f);
        visitor.Host.DrawsPicture = draws;
        GC.Collect();
        GC.WaitForPendingFinalizers();
        return GC.GetTotalMemory(true);
    }
}
