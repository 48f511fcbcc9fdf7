/*
 * Lets one member's cards at a time lie open over the loading window. The button handler first
 * closes whatever is open through HideUI, then marks and shows the chosen member.
 */
using Engine;

namespace Halvo;

public sealed partial class BattleLoadingWindow
{
    /// <summary>Opens the cards of a member, or closes them.</summary>
    [Layout]
    public void OnClickDeckDesiplayButton(int index)
    {
        emoticonMenu.Hide();
        // Asked before HideUI closes the display, so that a second press on the same member only
        // closes.
        var isOpen = deckDisplay.index == index;
        HideUI();
        if (isOpen) return;
        deckSelections[index].Active = true;
        deckDisplay.Show(characters[index].roomUserData, index);
        foreach (var character in characters) character.TopAreaDisplay(false);
    }

    void HideUI()
    {
        deckDisplay.Hide();
        foreach (var selection in deckSelections) selection.Active = false;
        foreach (var character in characters) character.TopAreaDisplay(true);
        if (sceneManager.IsActive<SkillCardDetailPopupScene>()) sceneManager.RemoveScene<SkillCardDetailPopupScene>();
    }
}
