namespace Engine;

/// <summary>What a routine may yield besides iterators. Holds no state of a pass, so one object serves any number of waits at once.</summary>
public interface IWaitable
{
    /// <summary>Begins a fresh pass; what it must remember goes into the state.</summary>
    void Begin(ref WaitState state);

    bool IsOver(ref WaitState state);
}

/// <summary>The memory of one pass of a wait, kept by whoever steps the routine.</summary>
public struct WaitState
{
    public double Until;
    public int Number;
}

/// <summary>Goes on after a time in game seconds.</summary>
public sealed class WaitSeconds(float seconds) : IWaitable
{
    public float Seconds { get; set; } = seconds;

    public void Begin(ref WaitState state) => state.Until = Time.Now + Seconds;

    public bool IsOver(ref WaitState state) => Time.Now + 1e-6 >= state.Until;
}

/// <summary>Goes on at the end of the frame, when the picture is finished. Only for routines hosted by the engine.</summary>
public sealed class WaitFrameEnd
{
    public static readonly WaitFrameEnd Instance = new();
}

/// <summary>A custom wait: an iterator that goes on as long as it is told to.</summary>
public abstract class CustomWait : System.Collections.IEnumerator
{
    public abstract bool KeepWaiting { get; }

    object? System.Collections.IEnumerator.Current => null;

    bool System.Collections.IEnumerator.MoveNext() => KeepWaiting;

    public virtual void Reset()
    {
    }
}
