/*
 * Plain page data: the panels and tab names that the layout sets.
 */
using Engine;

namespace Halvo.EventPage;

[PageElement]
public sealed class GachaTabPage : Page
{
    [Layout] public UiRect[] contents { get; private set; } = [];
    [Layout] public string[] tabName { get; private set; } = [];
}
