using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Keeps touches away from everything but what carries a tag.</summary>
public sealed partial class TutorialManager
{
    readonly List<Graphic> _graphics = [];

    /// <summary>The names are the tags.</summary>
    public enum TagName { Tutorial1 = 0, Tutorial2 = 1, Tutorial3 = 2, TutorialHeader = 3, TutorialCharacter = 4, TutorialBackButton = 5, Untagged = 6 }

    public TagName? lastWithoutDisableTagName { get; set; }

    /// <summary>For a control and all that belongs to it.</summary>
    public static void SetTag(TagName tag, SceneObject place) => place.SetTag(tag.ToString(), deep: true);

    /// <summary>What comes later is not kept from touches, and neither are shields and messages: those must be answered.</summary>
    public void DisableRaycasts(TagName withoutDisableTagName)
    {
        Debug.Log("<color>DisableRaycasts</color>");
        lastWithoutDisableTagName = withoutDisableTagName;
        GiveBack();
        var tag = withoutDisableTagName.ToString();
        foreach (var graphic in World.FindAll<Graphic>())
        {
            if (!graphic.Touchable || graphic.Object.Tag == tag || graphic.Object.GetAbove<Shield>() != null || graphic.Object.GetAbove<GeneralPopup>() != null) continue;
            graphic.Touchable = false;
            _graphics.Add(graphic);
        }
    }

    public void EnableRaycasts()
    {
        Debug.Log("<color>EnableRaycasts</color>");
        lastWithoutDisableTagName = null;
        GiveBack();
    }

    void GiveBack()
    {
        foreach (var graphic in _graphics)
            if (!graphic.IsGone()) graphic.Touchable = true;
        _graphics.Clear();
    }
}
