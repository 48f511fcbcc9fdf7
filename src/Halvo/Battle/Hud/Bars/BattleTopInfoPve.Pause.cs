using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattleTopInfoPve
{
    [Layout] Image pauseButton = null!;
    [Layout] Sprite? pauseButtonSpriteNormal = null;
    [Layout] Sprite? pauseButtonSpriteGlowing = null;
    [Layout] BattlePauseMenu pauseMenuTemplate = null!;

    BattlePauseMenu? pauseMenu;
    ChallengeInfoResponse? challengeInfo;

    [Layout]
    public void OnPauseButtonClick()
    {
        if (gameMaster == null || BattleScene.instance?.proceedManager is not { } proceedManager) return;
        SetPauseButton(isGlowing: true);
        if (pauseMenu == null)
        {
            pauseMenu = SceneObject.Instantiate(pauseMenuTemplate, overlay.safeAreaCanvasTransform.Object);
            pauseMenu.Setup(OnPauseMenuClose, proceedManager, challengeInfo);
        }
        pauseMenu.Open(loot.coinCount, loot.commonSoulCount, loot.normalBoxCount, loot.rareBoxCount, gameMaster.logic.currentTurnNumber);
    }

    public void OnPauseMenuClose()
    {
        if (!pauseButton.IsGone()) SetPauseButton(isGlowing: false);
    }

    /// <summary>Closes the menu, or opens it unless the tutorial is pointing at something.</summary>
    public void OnBackKeyClick()
    {
        if (pauseMenu is { isOpen: true }) pauseMenu.OnBackKeyClick();
        else if (BaseScene.instance?.tutorialManager is not ({ isSpotlightDisplayed: true } or { isHandDisplayed: true })) OnPauseButtonClick();
    }

    void SetPauseButton(bool isGlowing)
    {
        pauseButton.Sprite = isGlowing ? pauseButtonSpriteGlowing : pauseButtonSpriteNormal;
        pauseButton.SetNativeSize();
    }
}
