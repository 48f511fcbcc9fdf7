using System;
using System.Collections.Generic;
using System.Threading.Tasks;

namespace Engine;

/// <summary>A server that runs inside this program. See <see cref="ResidentServers"/>.</summary>
public interface IResidentServer
{
    /// <summary>Called on a worker. An <see cref="System.IO.IOException"/> stands for a connection that breaks off.</summary>
    /// <returns>Null when the request is to come through the network after all.</returns>
    Task<WebAnswer>? Answer(Uri address, byte[]? body, IReadOnlyDictionary<string, string> headers);
}
