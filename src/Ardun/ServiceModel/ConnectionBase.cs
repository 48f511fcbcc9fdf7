/*
 * Sets the contract by which a caller opens, uses and closes a byte transport without knowing its
 * kind. The caller supplies the receive buffer, and ReceiveResult tells how much of it was filled
 * and whether the message ended.
 */
using System;

namespace Ardun.ServiceModel;

/// <summary>A way to somebody who sends and receives bytes.</summary>
public abstract class ConnectionBase : IDisposable
{
    public abstract bool IsConnected { get; }

    public abstract bool CanSend { get; }

    public abstract bool CanReceive { get; }

    public abstract Operation ConnectAsync(CancellationToken cancellationToken);

    public abstract Operation SendAsync(ArraySegment<byte> buffer, CancellationToken cancellationToken);

    public abstract Operation<ReceiveResult> ReceiveAsync(ArraySegment<byte> buffer, CancellationToken cancellationToken);

    public abstract Operation CloseAsync(CancellationToken cancellationToken);

    public abstract void Dispose();
}
