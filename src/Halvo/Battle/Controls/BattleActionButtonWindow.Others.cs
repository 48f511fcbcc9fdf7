using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What others do: friends, and skills that are being shown.</summary>
public sealed partial class BattleActionButtonWindow
{
    public BattleFriendFaceIcon? GetFaceIcon(BattleCoreCharacter character) => friends.Find(character);

    /// <summary>Where words of somebody without a figure appear. Enemies have no such place.</summary>
    public IOverAvatarUiLocator? GetOverAvatarUiLocator(BattleCoreCharacter character) =>
        Logic.IsSelf(character) ? _gameMaster.emoticonMenu : friends.Find(character);

    public void OnEndOrderRequest(BattleCoreCharacter sender) => friends.Find(sender)?.OnEndOrderRequest();

    public void ShowAttackWarning(BattleCoreCharacter performer) => _rangeViewController.ShowAttackWarning(performer, performer.attackWarningSkill, Logic.IsMyOrder());

    public void HideAttackWarning(BattleCoreCharacter performer) => _rangeViewController.HideAttackWarning(performer);

    public void ShowInvokingRange(BattleCoreCharacter performer, int targetX, int targetY, SkillData skill) =>
        _rangeViewController.ShowInvoking(performer, targetX, targetY, skill, Logic);

    public void HideInvokingRange(BattleCoreCharacter performer) => _rangeViewController.HideInvoking(performer);

    public void HideClickedMoveTile() => _rangeViewController.HideClickedMoveTile();

    public void AddSkillMessage(string? message) => skillEffectLog.Add(message);
}
