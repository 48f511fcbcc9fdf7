using System;

namespace Engine;

/// <summary>Work that ends later: a load, a download, a release. Can be yielded by routines.</summary>
public class Request : IWaitable
{
    Action<Request>? completed;

    public bool Done { get; private set; }

    /// <summary>0 to 1.</summary>
    public float Progress { get; set; }

    /// <summary>Raised on the main thread, also when whoever asked has gone; at once for a handler that comes late.</summary>
    public event Action<Request> Completed
    {
        add
        {
            if (Done) Guard.Run(value, this);
            else completed += value;
        }
        remove => completed -= value;
    }

    /// <summary>Ends the request. Main thread only; workers go through <see cref="MainThread.Post"/>.</summary>
    public void Complete()
    {
        if (Done) return;
        Done = true;
        Progress = 1;
        var handlers = completed;
        completed = null;
        if (handlers == null) return;
        foreach (var handler in handlers.GetInvocationList()) Guard.Run((Action<Request>)handler, this);
    }

    void IWaitable.Begin(ref WaitState state)
    {
    }

    bool IWaitable.IsOver(ref WaitState state) => Done;
}

/// <summary>A request with a result; null when there was nothing to be had.</summary>
public class Request<T> : Request where T : class
{
    public T? Result { get; private set; }

    public void Complete(T? result)
    {
        if (!Done) Result = result;
        Complete();
    }

    public static Request<T> Finished(T? result)
    {
        var request = new Request<T>();
        request.Complete(result);
        return request;
    }
}
