using Engine;

namespace Halvo;

public class Shield : Component
{
    int displays;

    public bool isDisplaying => displays > 0;

    public bool isBlocking { get; private set; }

    public void Display() => displays++;

    public void Hide()
    {
        if (displays > 0) displays--;
    }

    public void TryHide()
    {
        if (isDisplaying) Hide();
    }

    public void SetBlock(bool shouldBlock) => isBlocking = shouldBlock;
}
