using Engine;

namespace Halvo;

public sealed class HeaderBackButtonTransition
{
    public bool isDisplayedRtoL => false;

    public void Init() { }

    public Sequence PlayRtoL() => new();

    public Sequence PlayLtoR() => new();
}
