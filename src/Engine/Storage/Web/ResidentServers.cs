using System;
using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Servers inside this program, by host and port. Requests are handed to them as they are: the way out to the network
/// and back takes longer than most of their answers.
/// </summary>
public static class ResidentServers
{
    static readonly ConcurrentDictionary<string, IResidentServer> servers = [];

    public static void Add(Uri address, IResidentServer server) => servers[address.Authority] = server;

    public static void Remove(Uri address) => servers.TryRemove(address.Authority, out _);

    internal static IResidentServer? Find(Uri address) => servers.TryGetValue(address.Authority, out var server) ? server : null;
}
