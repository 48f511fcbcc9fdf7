using Halvo.BattleCore;

namespace Halvo;

/// <summary>What a pin asks of and tells the one who looks after all pins.</summary>
public interface IBattleNaviManager
{
    int stageSizeX { get; }

    BattleCoreCharacter? FindCharacterByPosition(int x, int y);

    /// <summary>On the board, and somebody can stand there.</summary>
    bool IsInStage(int x, int y);

    void OnSelect(BattleCoreCharacter.ThemeColor themeColor);

    void OnPut(BattleCoreCharacter owner, BattleCoreCharacter target);

    void OnPut(BattleCoreCharacter owner, int x, int y);

    void OnIconStateChange(BattleCoreCharacter.ThemeColor themeColor, BattleNaviIcon.State state);

    /// <summary>A pin that takes no taps now was tapped on this cell.</summary>
    void OnDisabledClick(int x, int y);

    void ShowMoveTarget(BattleCoreCharacter.ThemeColor themeColor, int x, int y);

    void HideMoveTarget(BattleCoreCharacter.ThemeColor themeColor);

    /// <summary>A cell outside the board hides it.</summary>
    void ShowMoveTargetSelecting(int x, int y);

    void HideMoveTargetSelecting();

    /// <summary>A dragged pin rests at an edge of the screen.</summary>
    void RequestScrollX(float amount);

    void OnIconStickOnGround(BattleCoreCharacter target, bool forTutorial);
}
