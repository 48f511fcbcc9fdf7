using System;
using System.Threading;
using System.Threading.Tasks;

namespace Halvo.Server;

/// <summary>Lets happen what is due in rooms and battles while no request comes.</summary>
sealed class Pulse : IDisposable
{
    static readonly TimeSpan Beat = TimeSpan.FromMilliseconds(50);

    readonly CancellationTokenSource end = new();
    readonly Task running;

    public Pulse(World world, Gate gate) => running = Task.Run(() => Run(world, gate));

    public void Dispose()
    {
        end.Cancel();
        running.GetAwaiter().GetResult();
    }

    async Task Run(World world, Gate gate)
    {
        while (!end.IsCancellationRequested)
        {
            try
            {
                if (world.LobbyClock.IsDue) await gate.Run(world.LobbyClock.Run);
            }
            // The next request tries again, and tells.
            catch (Exception e)
            {
                world.Options.Log($"Rooms could not go on: {e}");
                world.LobbyClock.Pause();
            }
            await Task.Delay(Beat, end.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }
    }
}
