using Engine;

namespace Halvo;

/// <summary>For whoever has seen enough of the rivals' turn: what they do is shown quicker until it is over.</summary>
public sealed class BattleForwardButton : Component
{
    const float Speed = 3;

    [Layout] GenericButton button = null!;

    /// <param name="isOffered">There is something to watch. In between, as when somebody chooses his reserve, time goes on as always.</param>
    /// <param name="isMyOrder">The next time the player chooses anew.</param>
    public void Offer(bool isOffered, bool isMyOrder)
    {
        if (isMyOrder && button.isHighlighted) button.SetHighlighted(false);
        if (button.Object.Active == isOffered) return;
        button.Object.Active = isOffered;
        Apply();
    }

    protected override void OnCreate() => button.Object.Active = false;

    protected override void OnDisable() => Offer(false, true);

    [Layout]
    void OnClick()
    {
        button.SetHighlighted(!button.isHighlighted);
        Apply();
    }

    void Apply() => ApplicationManager.Instance.timeScale = button is { isHighlighted: true, Object.Active: true } ? Speed : 1;
}
