using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Marks that stay whatever the player does: threats, skills in progress, pins, the tutorial.</summary>
public sealed partial class BattleRangeViewController
{
    public void ShowAttackWarning(IBattleCharacterState owner, SkillData? skill, bool isMyOrder)
    {
        View.ShowAttackWarning(owner, skill, isMyOrder);
        _bossAttackWarningShown = true;
    }

    public void HideAttackWarning(IBattleCharacterState owner)
    {
        View.Clear(owner, null, fadeOut: true);
        _bossAttackWarningShown = false;
    }

    public void UpdateAttackWarning(IBattleCharacterState owner, bool isMyOrder) => View.UpdateAttackWarning(owner, isMyOrder);

    public bool IsAttackWarningShown() => _bossAttackWarningShown;

    public void ShowInvoking(IBattleCharacterState performer, int targetX, int targetY, SkillData skill, BattleLogic logic) =>
        View.ShowInvoking(performer, targetX, targetY, skill.EnumerateCharactersInEffectArea(logic, performer, targetX, targetY), skill);

    public void HideInvoking(IBattleCharacterState performer) => View.HideInvoking(performer);

    public void ShowMoveTarget(BattleCoreCharacter.ThemeColor themeColor, int x, int y) => View.ShowMoveTarget(themeColor, x, y);

    public void HideMoveTarget(BattleCoreCharacter.ThemeColor themeColor) => View.HideMoveTarget(themeColor);

    public void ShowMoveTargetSelecting(int x, int y) => View.ShowMoveTargetSelecting(x, y);

    public void HideMoveTargetSelecting() => View.HideMoveTargetSelecting();

    public void ShowMoveTileForTutorial(int posX, int posY) => View.ShowMoveTileForTutorial(posX, posY);

    public void HideMoveTileForTutorial() => View.HideMoveTileForTutorial();

    public void OnHighlightRangeTileForTutorial(int x, int y) => View.OnHighlightRangeTileForTutorial(x, y);
}
