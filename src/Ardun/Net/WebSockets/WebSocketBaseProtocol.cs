using System;
using System.Collections.Concurrent;
using System.IO;
using System.Threading;

namespace Ardun.Net.WebSockets;

/// <summary>Writes frames of RFC 6455, one at a time for each handle, on threads of the pool.</summary>
public static class WebSocketBaseProtocol
{
    static readonly ConcurrentDictionary<long, WebSocketContext> Contexts = new();
    static long lastHandle;

    /// <param name="stream">Carries the frames.</param>
    /// <param name="writeLock">Held for the length of a frame: others write there too.</param>
    /// <param name="sendBufferSize">A longer frame leaves in pieces of this size.</param>
    public static long CreateWebSocketHandle(Stream stream, SemaphoreSlim writeLock, int sendBufferSize)
    {
        var handle = Interlocked.Increment(ref lastHandle);
        Contexts[handle] = new WebSocketContext(stream, writeLock, sendBufferSize);
        return handle;
    }

    /// <summary>Called after each frame, on the thread that has written it.</summary>
    public static void RegisterCallback(long handle, Action<WebSocketCallbackData> callback) => Find(handle).Callback = callback;

    /// <summary>Returns at once. The data must stay as it is until the callback.</summary>
    public static void BeginSendWebSocketFrame(long handle, ArraySegment<byte> data, WebSocketBufferType type) => Find(handle).BeginSend(data, type);

    public static void ReleaseHandle(long handle) => Contexts.TryRemove(handle, out _);

    static WebSocketContext Find(long handle) =>
        Contexts.TryGetValue(handle, out var context) ? context : throw new ArgumentException("Invalid handle #" + handle);
}
