namespace Halvo;

public sealed class BootManager
{
    public void InvalidateCache() { }
}
