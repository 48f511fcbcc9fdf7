using Engine;

namespace Halvo;

/// <summary>For whoever has seen enough of the rivals' turn: what they do is shown quicker until it is over.</summary>
public sealed class BattleForwardButton : Component
{
    const float Speed = 3;

    [Layout] GenericButton button = null!;

    public void Offer(bool isOffered)
    {
        if (button.Object.Active == isOffered) return;
        button.Object.Active = isOffered;
        Set(false);
    }

    protected override void OnCreate() => button.Object.Active = false;

    protected override void OnDisable()
    {
        if (button.isHighlighted) Set(false);
    }

    [Layout] void OnClick() => Set(!button.isHighlighted);

    void Set(bool isQuick)
    {
        button.SetHighlighted(isQuick);
        ApplicationManager.Instance.timeScale = isQuick ? Speed : 1;
    }
}
