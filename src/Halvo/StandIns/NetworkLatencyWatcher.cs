using System.Collections.Generic;

namespace Halvo;

public sealed class NetworkLatencyWatcher
{
    /// <summary>Number of every request that runs or has ended, and whether it has.</summary>
    public Dictionary<int, bool> Requests { get; } = [];

    public bool IsWebSocketFailing { get; private set; }

    public void RegisterApiStart(int number) => Requests.TryAdd(number, false);

    public void RegisterApiEnd(int number)
    {
        if (Requests.ContainsKey(number)) Requests[number] = true;
    }

    public void UnregisterApi(int number) => Requests.Remove(number);

    public void OnWebSocketError() => IsWebSocketFailing = true;

    public void OnWebSocketRecover() => IsWebSocketFailing = false;
}
