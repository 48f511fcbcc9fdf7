namespace Halvo;

/// <summary>How a step of a routine ended. The caller makes it, the step sets it.</summary>
public class RetVal
{
    public enum State
    {
        Running = 0,
        Succeeded = 1,
        Failed = 2,
    }

    State _state;

    public bool finished => _state != State.Running;

    public bool succeeded => _state == State.Succeeded;

    public bool failed => _state == State.Failed;

    public void Succeed() => _state = State.Succeeded;

    public void Fail() => _state = State.Failed;
}

public class RetVal<T> : RetVal
{
    public T value { get; set; } = default!;

    /// <summary>The step has succeeded with this.</summary>
    public void SetValue(T value)
    {
        this.value = value;
        Succeed();
    }
}
