namespace Ardun.Collections;

public interface IReusable
{
    /// <summary>Runs before the object goes back into its pool.</summary>
    void Cleanup();

    /// <summary>Runs before the object is handed out.</summary>
    void Reset();
}
