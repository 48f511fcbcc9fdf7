namespace Halvo;

public sealed class BootManager
{
    public void Update() { }

    public void InvalidateCache() { }
}
