using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Keeps touches away from everything but what carries a tag.</summary>
public sealed partial class TutorialManager
{
    readonly List<Graphic> _graphics = [];
    readonly List<Collider2D> _colliders = [];

    /// <summary>Of what can still be touched; null = everything can.</summary>
    string? _openTag;

    /// <summary>The names are the tags.</summary>
    public enum TagName { Tutorial1 = 0, Tutorial2 = 1, Tutorial3 = 2, TutorialHeader = 3, TutorialCharacter = 4, TutorialBackButton = 5, Untagged = 6 }

    public TagName? lastWithoutDisableTagName { get; set; }

    /// <summary>What comes later is not kept from touches, and neither are shields and messages: those must be answered.</summary>
    public void DisableRaycasts(TagName withoutDisableTagName)
    {
        Debug.Log("<color>DisableRaycasts</color>");
        lastWithoutDisableTagName = withoutDisableTagName;
        GiveBack();
        var tag = _openTag = withoutDisableTagName.ToString();
        foreach (var graphic in World.FindAll<Graphic>())
        {
            if (!graphic.Touchable || IsSpared(graphic.Object, tag)) continue;
            graphic.Touchable = false;
            _graphics.Add(graphic);
        }
        foreach (var collider in World.FindAll<Collider2D>())
        {
            if (!collider.Enabled || IsSpared(collider.Object, tag)) continue;
            collider.Enabled = false;
            _colliders.Add(collider);
        }
    }

    public void EnableRaycasts()
    {
        Debug.Log("<color>EnableRaycasts</color>");
        lastWithoutDisableTagName = null;
        _openTag = null;
        GiveBack();
    }

    static bool IsSpared(SceneObject place, string? tag) => place.Tag == tag || place.GetAbove<Shield>() != null || place.GetAbove<GeneralPopup>() != null;

    void GiveBack()
    {
        foreach (var graphic in _graphics)
            if (!graphic.IsGone()) graphic.Touchable = true;
        foreach (var collider in _colliders)
            if (!collider.IsGone()) collider.Enabled = true;
        _graphics.Clear();
        _colliders.Clear();
    }
}
