using Engine;

namespace Halvo;

public sealed class GeneralHeader : Component
{
    public void DisposeSymbol() { }
}
