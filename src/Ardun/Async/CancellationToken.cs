using System;

namespace Ardun;

/// <summary>A cancellation flag shared by reference; the routines that hold it poll it.</summary>
public sealed class CancellationToken
{
    public static readonly CancellationToken None = new();

    public bool IsCancellationRequested { get; private set; }

    public void Cancel()
    {
        if (this != None) IsCancellationRequested = true;
    }

    public void ThrowIfCancellationRequested()
    {
        if (IsCancellationRequested) throw new OperationCanceledException();
    }
}
