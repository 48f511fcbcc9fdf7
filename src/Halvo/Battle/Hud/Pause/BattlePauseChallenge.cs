using Engine;

namespace Halvo;

/// <summary>One of the goals that a quest rewards.</summary>
public sealed class BattlePauseChallenge : Component, IUiComponent
{
    [Layout] Image star = null!;
    [Layout] Sprite? starGold = null;
    [Layout] Sprite? starGray = null;
    [Layout] Text text = null!;

    public void Setup(string? description, bool isCleared)
    {
        Object.Active = !string.IsNullOrEmpty(description);
        text.Value = description ?? "";
        star.Sprite = isCleared ? starGold : starGray;
    }
}
