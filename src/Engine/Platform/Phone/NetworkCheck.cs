using System.Net.NetworkInformation;
using System.Threading;

namespace Engine;

/// <summary>Whether there is a network. The system takes long to tell, so a worker asks while the last answer is used.</summary>
sealed class NetworkCheck : IThreadPoolWorkItem
{
    static readonly NetworkCheck shared = new();

    volatile bool isAvailable = true;
    int isRunning;

    public static bool IsAvailable
    {
        get
        {
            if (Interlocked.Exchange(ref shared.isRunning, 1) == 0) ThreadPool.UnsafeQueueUserWorkItem(shared, preferLocal: false);
            return shared.isAvailable;
        }
    }

    void IThreadPoolWorkItem.Execute()
    {
        try
        {
            isAvailable = NetworkInterface.GetIsNetworkAvailable();
        }
        finally
        {
            Volatile.Write(ref isRunning, 0);
        }
    }
}
