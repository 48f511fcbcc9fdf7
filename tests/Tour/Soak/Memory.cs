using System;
using Ardun.Practices.ServiceLocation;

namespace Tour.Soak;

static class Memory
{
    /// <summary>What the game really keeps. Pictures that wait for their first drawing are drawn before.</summary>
    public static long Measure(Visitor visitor)
    {
        ServiceLocator.Current.GetInstance<SceneManager>().CleanResources();
        visitor.Wait(0.2f);
        visitor.Host.DrawsPicture = true;
        visitor.Wait(0.1f);
        visitor.Host.DrawsPicture = false;
        GC.Collect();
        GC.WaitForPendingFinalizers();
        return GC.GetTotalMemory(true);
    }
}
