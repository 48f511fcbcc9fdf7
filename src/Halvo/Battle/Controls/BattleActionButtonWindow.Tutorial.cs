using System.Collections.Generic;

namespace Halvo;

/// <summary>What the tutorial points at.</summary>
public sealed partial class BattleActionButtonWindow
{
    public IFocusable focusableMoveButton => moveButton;

    public IFocusable focusableChainButton => chainButton;

    public IFocusable focusableAp => ap;

    public IFocusable? GetFocusableCharacterCard() => cardContainer.GetFocusableCharacterCard();

    public IFocusable? GetFocusableCard(int skillId) => cardContainer.GetFocusableCard(skillId);

    public IEnumerable<IFocusable> GetFocusableFaceIcons() => friends.icons;

    public IEnumerable<IFocusable> GetFocusableNaviIcons() => naviManager.icons;

    public void ShowMoveTileForTutorial(int posX, int posY) => _rangeViewController.ShowMoveTileForTutorial(posX, posY);

    public void HideMoveTileForTutorial() => _rangeViewController.HideMoveTileForTutorial();

    public void OnHighlightRangeTileForTutorial(int x, int y) => _rangeViewController.OnHighlightRangeTileForTutorial(x, y);

    public void OnHighlight()
    {
        foreach (var control in Highlightables()) control.OnHighlight();
    }

    public void OnUnhighlight()
    {
        foreach (var control in Highlightables()) control.OnUnhighlight();
    }

    IEnumerable<IHighlightable> Highlightables() => [moveButton, chainButton, ap, cardContainer, .. friends.icons, naviManager];
}
