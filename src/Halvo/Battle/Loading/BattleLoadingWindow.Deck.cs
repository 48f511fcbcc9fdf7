using Engine;

namespace Halvo;

public sealed partial class BattleLoadingWindow
{
    [Layout] BattleLoadingDeck deckDisplay = null!;

    /// <summary>An empty place has no cards to show.</summary>
    [Layout] SceneObject[] deckButtons = [];

    /// <summary>Light up over the member whose cards are open.</summary>
    [Layout] SceneObject[] deckSelections = [];

    /// <summary>Opens the cards of a member, or closes them.</summary>
    [Layout]
    public void OnClickDeckDesiplayButton(int index)
    {
        emoticonMenu.Hide();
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
