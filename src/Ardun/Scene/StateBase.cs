namespace Ardun.Scene;

/// <summary>State of a screen that outlives it, registered with the <see cref="SceneManager"/>.</summary>
public abstract class StateBase
{
    public abstract void Dispose();
}
