using System;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>What is closed looks closed: buttons that cannot be pressed while somebody explains lie in the shade, as all does beside the spotlight.</summary>
public sealed partial class TutorialManager
{
    const float ShadeSeconds = 0.2f;

    /// <summary>Between two speeches nothing flickers.</summary>
    const float LongestPause = 0.1f;

    [Inject] ButtonManager buttonManager = null!;

    float _shade;
    float _pause;

    protected override void OnUpdate()
    {
        var before = _shade;
        var step = Time.UnscaledDelta / ShadeSeconds;
        var isTalking = isCharacterInstantiated && _character!.tutorialShield.Object.ActiveInHierarchy;
        if (isSpotlightDisplayed)
        {
            // Whoever still stands there may go on when the light has gone.
            if (isCharacterInstantiated && _character!.Object.ActiveInHierarchy) _shade += step;
            _shade = MathF.Min(_shade, spotlight.LeftToShade);
            _pause = 0;
        }
        else if (isTalking ? _character!.tutorialShield.Alpha == 0 : _openTag != null) (_shade, _pause) = (MathF.Min(1, _shade + step), 0);
        else if ((_pause += Time.UnscaledDelta) > LongestPause) _shade = MathF.Max(0, _shade - step);
        if (before > 0 || _shade > 0) ShadeButtons(isTalking || isSpotlightDisplayed ? null : _openTag);
    }

    void ShadeButtons(string? openTag)
    {
        var light = 1 - TutorialSpotlight.Darkness * _shade;
        for (var i = 0; i < buttonManager.all.Count; i++)
        {
            var button = buttonManager.all[i];
            button.light = button.isInteractable && !button.isSpokenOf && !IsLit(button.Object, openTag) ? light : 1;
        }
    }

    /// <summary>What lies within another button shares its light, and words on the screen are there to be read.</summary>
    static bool IsLit(SceneObject place, string? openTag) =>
        place.Parent?.GetAbove<ButtonBase>() != null || place.GetAbove<TutorialManager>() != null || place.GetAbove<HalvoNotificationManager>() != null || place.Get<SerifBalloon>() != null || IsSpared(place, openTag);
}
