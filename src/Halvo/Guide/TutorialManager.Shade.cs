using System;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>What is closed looks closed: buttons that cannot be pressed while somebody explains lie in the shade, as all does beside the spotlight.</summary>
public sealed partial class TutorialManager
{
    const float Darkness = 0.5f;
    const float ShadeSeconds = 0.2f;

    /// <summary>Between two speeches nothing flickers.</summary>
    const float LongestPause = 0.1f;

    [Inject] ButtonManager buttonManager = null!;

    float _shade;
    float _pause;

    protected override void OnUpdate()
    {
        var isTalking = isCharacterInstantiated && _character!.tutorialShield.Object.ActiveInHierarchy;
        // The spotlight, and whoever comes with a dark screen, need no more than that.
        var isClosed = !isSpotlightDisplayed && (isTalking ? _character!.tutorialShield.Alpha == 0 : _openTag != null);
        _pause = isClosed || isSpotlightDisplayed || isTalking ? 0 : _pause + Time.UnscaledDelta;
        if (!isClosed && _shade == 0) return;
        if (isClosed) _shade = MathF.Min(1, _shade + Time.UnscaledDelta / ShadeSeconds);
        else if (_pause is 0 or > LongestPause) _shade = MathF.Max(0, _shade - Time.UnscaledDelta / ShadeSeconds);
        var light = 1 - Darkness * _shade;
        for (var i = 0; i < buttonManager.all.Count; i++)
        {
            var button = buttonManager.all[i];
            button.light = button.isInteractable && !IsOpen(button.Object, isTalking) ? light : 1;
        }
    }

    /// <summary>What lies within another button shares its light, and words on the screen are there to be read.</summary>
    bool IsOpen(SceneObject place, bool isTalking) =>
        place.Parent?.GetAbove<ButtonBase>() != null || place.GetAbove<TutorialManager>() != null || place.Get<SerifBalloon>() != null || IsSpared(place, isTalking ? null : _openTag);
}
