using Engine;

namespace Halvo;

public sealed class ButtonManager : Component
{
    public void Initialize() { }
}
