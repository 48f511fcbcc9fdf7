using Engine;

namespace Halvo;

public sealed class GeneralHeader : Component
{
    public HeaderBackButtonTransition backButtonTransition { get; } = new();

    public void DisposeSymbol() { }
}
