namespace Halvo;

public class Shield
{
    int displays;

    public bool isDisplaying => displays > 0;

    public bool isBlocking { get; private set; }

    public void Display() => displays++;

    public void Hide()
    {
        if (displays > 0) displays--;
    }

    public void SetBlock(bool shouldBlock) => isBlocking = shouldBlock;
}
