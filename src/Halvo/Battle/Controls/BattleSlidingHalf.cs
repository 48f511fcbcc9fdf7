using Engine;

namespace Halvo;

/// <summary>One half of the controls: comes up quickly, sinks slowly below the screen.</summary>
public sealed class BattleSlidingHalf : Component, IUiComponent
{
    const float HideOffsetY = -300;
    const float ShowSpeed = 20;
    const float HideSpeed = 5;

    public bool isShowing { get; private set; }

    /// <summary>How far it still is from its hidden place.</summary>
    public float distanceToHidden => Rect.AnchoredPosition.Y - HideOffsetY;

    public void Show() => isShowing = true;

    public void Hide() => isShowing = false;

    public void HideAtOnce()
    {
        Hide();
        UpdatePosition(float.MaxValue);
    }

    public void UpdatePosition(float deltaTime)
    {
        var (goal, speed) = isShowing ? (0, ShowSpeed) : (HideOffsetY, HideSpeed);
        if (Rect.AnchoredPosition.Y == goal) return;
        var y = MathUtil.InterpExp(goal, Rect.AnchoredPosition.Y, deltaTime, speed);
        Rect.SetAnchoredPositionY(System.Math.Abs(goal - y) < 0.01f ? goal : y);
    }
}
