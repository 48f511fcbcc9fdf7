using System;
using System.Threading;
using System.Threading.Tasks;

namespace Halvo.Server;

/// <summary>Lets happen what is due in rooms and battles while no request comes.</summary>
sealed class Pulse : IDisposable
{
    static readonly TimeSpan Beat = TimeSpan.FromMilliseconds(50), Rest = TimeSpan.FromSeconds(1);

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
        var hasFailed = false;
        while (!end.IsCancellationRequested)
        {
            try
            {
                if (world.LobbyClock.IsDue) await gate.Run(world.LobbyClock.Run);
                hasFailed = false;
            }
            catch (Exception e)
            {
                if (!hasFailed) world.Options.Log($"Rooms wait: {e}");
                hasFailed = true;
                await Task.Delay(Rest, end.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
                continue;
            }
            await Task.Delay(Beat, end.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }
    }
}
