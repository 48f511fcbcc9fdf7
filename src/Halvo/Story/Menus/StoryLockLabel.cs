using Engine;

namespace Halvo;

/// <summary>Why something is still closed, on a plate as wide as its words.</summary>
public sealed class StoryLockLabel : BaseScript, IUiComponent
{
    const float Margin = 78;

    [Layout] Text reason = null!;

    public void Show(string? message)
    {
        Object.Active = !string.IsNullOrEmpty(message);
        if (!Object.Active) return;
        reason.Value = message!;
        Rect.Width = reason.PreferredWidth + Margin;
    }
}
