using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What became of the wishes. A refusal leads back to what the server knows.</summary>
public sealed partial class BattleActionButtonWindow
{
    /// <summary>The result comes as an action of its own.</summary>
    public void OnSkillAccept(SkillData skill) { }

    public void OnSkillReject(SkillData skill, IntVector2 latestPosition)
    {
        if (Logic.isSettled) return;
        _myCharacterView.SetPosition(latestPosition);
        _gameMaster.playerController.HideAdditionalAttackDisplay();
        cardContainer.OnFailInvoke(skill);
        TellWhy("届かなかった", skill.name);
        UpdateSkillState();
        _skillRequests.Remove(skill);
        ModifyAp(Logic.myCharacter!, skill.consumeAp, captured: false, isRevengeBonus: false);
        if (MyPlayer is { } player)
        {
            player.EndChargeAuraEffect();
            player.EndSkillStateEffect(succeeded: false);
        }
        BattleTutorialManager.DidInvokeSkillFailed();
    }

    void TellWhy(string reason, string wish) => AddSkillMessage($"{(Logic.wasTooLate ? "時間切れ" : reason)}：{wish}");

    public void OnAfterSkillPositionMismatch(SkillData skill, IntVector2 latestPosition) => _myCharacterView.SetPosition(latestPosition);

    public void OnMoveAccept()
    {
        _myCharacterView.OnMoveAccept();
        if (MyPlayer is { } player) BattleTutorialManager.WillMove(player.character, _myCharacterView.position.x, _myCharacterView.position.y);
    }

    public void OnMoveReject(IntVector2 latestPosition)
    {
        if (Logic.isSettled) return;
        TellWhy("先を越された", "移動");
        moveButton.SetWaitingResponse(false);
        _rangeViewController.HideClickedMoveTile();
        ShowMoveRangeAgain();
        _gameMaster.PreMove(latestPosition.x, latestPosition.y, isCancelling: true);
        _myCharacterView.OnMoveReject();
        MoveTo(latestPosition);
        MyPlayer?.PlayActionCancel();
    }

    public void OnInitialPositionChange(BattleCoreCharacter character)
    {
        UpdateSelectionRangeView();
        if (_gameMaster.playerController.Find(character.id) is { } player && player.viewPosition != character.position)
            player.Move(character.position.x, character.position.y, BattleGamePlayer.DefaultMoveDuration, keepDirection: true, null);
    }

    public void OnInitialPositionChangeAccept() { }

    public void OnInitialPositionChangeReject()
    {
        if (MyPlayer is not { } player) return;
        _myCharacterView.ResetPosition();
        player.MoveImmediately(_myCharacterView.position);
        UpdateSelectionRangeView();
    }

    public void OnMySkillStart(SkillData skill) => cardContainer.OnInvokedStart(skill);

    public void OnMySkillApply(SkillData skill)
    {
        cardContainer.OnInvokedApply(Logic, _myCharacterView, skill);
        // Whoever plays for the player has not paid in advance.
        if (!_skillRequests.Remove(skill)) ModifyAp(Logic.myCharacter!, -skill.consumeAp, captured: false, isRevengeBonus: false);
    }

    /// <summary>The server's move has been walked, not the one shown in advance.</summary>
    public void OnMyMoveApply()
    {
        moveButton.SetWaitingResponse(false);
        if (_skillRequests.Count == 0) _myCharacterView.ResetPosition();
        UpdateSkillState();
        if (Logic.isInitialPositionSettingTime) UpdateSelectionRangeView();
        else Eye.KeepTurn(Logic);
    }
}
