using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>After the first evening nobody is held: the guide points somewhere, and whoever goes elsewhere is left alone.</summary>
public sealed partial class TutorialManager
{
    readonly List<PointerHit> _hits = [];
    string? _offered;
    Vector2 _pressedAt;

    /// <summary>In this run the player has gone his own way instead of to the growth map.</summary>
    public bool isGrowthDeclined { get; private set; }

    /// <summary>Or instead of to the war.</summary>
    public bool isUnionDeclined { get; private set; }

    /// <summary>The growth map has not been explained yet, and nobody has said no to it.</summary>
    public bool isGrowthLessonDue => TutorialUtil.IsPlayableEnhanceTutorial() && !isGrowthDeclined;

    /// <summary>Puts the light away and ends the walk that it belongs to. Does nothing while the guide insists.</summary>
    public void DeclineOffer()
    {
        if (_offered == null) return;
        SpotlightHideImmediately();
        isGrowthDeclined |= growthTutorialStarted;
        isUnionDeclined |= unionTutorialStarted;
        (unionTutorialStarted, growthTutorialStarted, charaStoryTutorialCharacterId) = (false, false, 0);
    }

    protected override void OnUpdate()
    {
        if (_offered == null) return;
        for (var i = 0; i < Pointers.Touches.Count; i++)
        {
            var touch = Pointers.Touches[i];
            if (touch.Phase == TouchPhase.Began) _pressedAt = touch.Position;
            // What is pointed at would be pulled away from under the hand.
            var isPulling = touch.Phase == TouchPhase.Moved && Vector2.Distance(touch.Position, _pressedAt) > Pointers.DragThreshold;
            if (!isPulling && (touch.Phase != TouchPhase.Began || !LeadsElsewhere(touch.Position))) continue;
            DeclineOffer();
            return;
        }
    }

    void Offer(TagName tag)
    {
        EnableRaycasts();
        _offered = tag.ToString();
    }

    /// <summary>Whoever taps through the last words once more has chosen nothing.</summary>
    bool LeadsElsewhere(Vector2 place)
    {
        Pointers.RaycastAll(place, _hits);
        return _hits.Count > 0 && _hits[0].Object is var top && !IsSpared(top, _offered!) && top.GetAbove<IPointerClick>() != null;
    }
}
