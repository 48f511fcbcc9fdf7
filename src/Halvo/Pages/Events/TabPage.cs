using Engine;

namespace Halvo.EventPage;

/// <summary>A page of several panels with tabs.</summary>
[PageElement]
public sealed class TabPage : Page
{
    /// <summary>When a panel is offered.</summary>
    public enum TabPageType
    {
        Always = 0,
        Teaser = 1,
        Main = 2,
    }

    [Layout] public UiRect[] contents { get; private set; } = [];
    [Layout] public TabPageType[] tabPageTypes { get; private set; } = [];
    [Layout] public string[] tabName { get; private set; } = [];

    /// <summary>What a panel plays when it comes to the middle; may have gaps.</summary>
    [Layout] public ContentAnimationSupporter?[] animations { get; private set; } = [];

    /// <summary>Empty: no button but while the event is announced.</summary>
    [Layout] public string transitionButtonName { get; private set; } = "";

    [Layout] public bool isEnabledTransitionButtonDuringTeaser { get; private set; }
}
