/*
 * Lets the guide treat a player's strike button as a focusable control: its position comes from
 * the button, projected through the scene camera, while highlighting goes to the target's top
 * status, if there is one.
 */
using System.Numerics;

namespace Halvo;

/// <summary>The button on somebody whom the chosen card can hit.</summary>
public sealed class BattleTutorialStrike(BattleGamePlayer target) : IFocusable
{
    public bool isFocusable => true;

    public float GetFocusDiameter() => 220;

    public Vector3 GetFocusCenter() => target.GetInvokeButtonWorldPosition();

    public Vector2 GetScreenPoint()
    {
        var point = BaseScene.instance!.camera2d.WorldToScreen(GetFocusCenter());
        return new(point.X, point.Y);
    }

    public void OnHighlight() => target.focusableTopAvatarStatus?.OnHighlight();

    public void OnUnhighlight() => target.focusableTopAvatarStatus?.OnUnhighlight();
}
