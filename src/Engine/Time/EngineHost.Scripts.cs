namespace Engine;

public sealed partial class EngineHost
{
    /// <summary>Fingers for tests and demonstrations.</summary>
    public PointerScript Pointer => field ??= new PointerScript(Input);

    /// <summary>Keys for tests and demonstrations.</summary>
    public KeyScript Keys => field ??= new KeyScript(Input);
}
