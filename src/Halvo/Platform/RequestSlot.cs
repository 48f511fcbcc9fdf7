using System;
using Ardun;

namespace Halvo;

/// <summary>One open question to a service of the phone. Its answer comes by a message; one that nobody waits for is ignored.</summary>
sealed class RequestSlot<T>
{
    OperationCompletionSource<T>? source;

    public bool IsWaiting => source != null;

    /// <param name="send">Sends the question. If that fails there is nothing to wait for.</param>
    public Operation<T> Ask(Action send)
    {
        var asked = source = new OperationCompletionSource<T>();
        try
        {
            send();
        }
        catch (Exception error)
        {
            Fail(error);
        }
        return asked.Operation;
    }

    public void Answer(T answer) => Take()?.SetResult(answer);

    public void Fail(Exception error) => Take()?.SetException(error);

    public void Cancel() => Take()?.SetCanceled();

    /// <summary>Free again before the waiting side is told, which may ask the next question at once.</summary>
    OperationCompletionSource<T>? Take()
    {
        var taken = source;
        source = null;
        return taken;
    }
}
