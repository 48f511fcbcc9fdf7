using Halvo.BattleCore;

namespace Halvo;

/// <summary>What both kinds of battle report in the same way.</summary>
public abstract partial class BattleProceedManager
{
    protected void RegisterBaseCallbacks(BattleLogic.Callbacks callbacks)
    {
        callbacks.onBurstRequest = character => master.OnBurstRequest(character);
        callbacks.onBurstRequestFail = () => master.actionButtonWindow.OnBurstRequestFail();
        callbacks.onBurst = action => master.OnBurst(action);
        callbacks.onMyActionApiStack = () => ShowStall(true);
        callbacks.onMyActionApiStackResolved = () => ShowStall(false);
        callbacks.onSkillAccept = skill => master.actionButtonWindow.OnSkillAccept(skill);
        callbacks.onSkillReject = (skill, cell) => master.actionButtonWindow.OnSkillReject(skill, cell);
        callbacks.onAfterSkillPositionMismatch = (skill, cell) => master.actionButtonWindow.OnAfterSkillPositionMismatch(skill, cell);
        callbacks.onMoveAccept = () => master.actionButtonWindow.OnMoveAccept();
        callbacks.onMoveReject = cell => master.actionButtonWindow.OnMoveReject(cell);
    }

    void ShowStall(bool isStalled)
    {
        if (isStalled) BaseScene.instance?.ShowBadNetworkNotification();
        else BaseScene.instance?.HideBadNetworkNotification();
        master.SetPause(BattleGameMaster.PauseSlot.ApiStack, isStalled);
    }
}
