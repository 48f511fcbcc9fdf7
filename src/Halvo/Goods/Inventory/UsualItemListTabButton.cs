/*
 * Reports its category to the controller, which calls SetActive on its buttons with the chosen
 * one. The button that matches lights up and stops taking taps, so the open tab is not chosen
 * again.
 */
using Engine;

namespace Halvo;

/// <summary>Chooses a category of the inventory.</summary>
public sealed class UsualItemListTabButton : BaseScript, IUiComponent
{
    [Layout] UsualItemListController.Category category = default;
    [Layout] TabButton button = null!;
    [Layout] UsualItemListController controller = null!;

    [Layout] public void OnClickButton() => controller.OnChangeCategory(category);

    public void SetActive(UsualItemListController.Category category)
    {
        var isSelected = category == this.category;
        button.SetHighlighted(isSelected);
        button.SetInteractable(!isSelected);
    }
}
