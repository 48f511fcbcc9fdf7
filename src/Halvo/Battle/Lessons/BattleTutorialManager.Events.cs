using System;
using Halvo.BattleCore;
using Halvo.Models.Data;
using static Halvo.BattleTutorialTaskData;

namespace Halvo;

/// <summary>What the battle tells.</summary>
public sealed partial class BattleTutorialManager
{
    public static void DidClickButton(BattleTutorialTaskClickButton.ButtonType buttonType) => On<BattleTutorialTaskClickButton>(task => task.Clicked(buttonType));

    public static void WillMove(BattleCoreCharacter movedCharacter, int toX, int toY)
    {
        if (IsMine(movedCharacter)) On<BattleTutorialTaskWillMove>(task => task.MovedTo(toX, toY));
    }

    public static void DidMove(BattleCoreCharacter movedCharacter, int toX, int toY)
    {
        if (IsMine(movedCharacter)) On<BattleTutorialTaskDidMove>(task => task.MovedTo(toX, toY));
        On<BattleTutorialTaskCharacterAct>(task => task.Acted(movedCharacter.npc?.id));
    }

    public static bool CanMoveToPosition(int x, int y) => _instance?._doingMainTask switch
    {
        BattleTutorialTaskWillMove { isDone: false } task => task.CheckIfMovedTo(x, y),
        // The board lies in the dark: only the button counts.
        BattleTutorialTaskClickButton { isDone: false, buttonType: not BattleTutorialTaskClickButton.ButtonType.Move } => false,
        _ => true,
    };

    public static void DidPutNavi() => On<BattleTutorialTaskPutNavi>(static task => task.Put());

    public static void DidSelectCard(int skillId) => On<BattleTutorialTaskSelectCard>(task => task.Selected(skillId));

    public static void DidRequestInvokeSkill() => _isSkillInvoking = true;

    public static void DidInvokeSkillFailed() => _isSkillInvoking = false;

    public static void DidFillMoveGauge(float ratio)
    {
        if (ratio >= 1) On<BattleTutorialTaskFillMoveGauge>(static task => task.Filled(1));
    }

    /// <summary>A blow has to be seen first: the words speak about it.</summary>
    public static void DidFillBurstGauge(float ratio) => On<BattleTutorialTaskFillBrustGauge>(task => task.Filled(ratio, _instance!._struckWave));

    public static void DidProceedTurn()
    {
        if (_instance?._gameMaster.logic is { } logic && logic.IsMyOrder()) On<BattleTutorialTaskProceedTurn>(task => task.Proceeded(logic.currentWaveNumber, logic.currentTurnNumber));
    }

    public static void DidBattleStart() => On<BattleTutorialTaskBattleStart>(static task => task.Start());

    public static void DidViewDirection(BattleTutorialTaskViewDirection viewed)
    {
        if (_instance is not { } lesson || !IsLockedByAny(TaskType.ViewDirection)) return;
        viewed.Viewed();
        lesson.UpdateTaskStatus();
    }

    /// <summary>The result is known; its picture begins.</summary>
    public static void WillInvokeSkill(SkillActionData actionData)
    {
        if (_instance is not { } lesson) return;
        if (lesson.IsBlow(actionData)) lesson._struckWave = lesson._gameMaster.logic.currentWaveNumber;
        if (lesson._doingMainTask is BattleTutorialTaskInvokeAdditionalAttack { isDone: false } attack && actionData.effects.Exists(lesson.IsHelp)) attack.Invoking();
        On<BattleTutorialTaskSelectTarget>(task => task.Selected(actionData.skillId));
    }

    /// <summary>Its picture has ended. One blow may end several tasks in a row. Told twice for each skill.</summary>
    public static void DidInvokeSkill(SkillActionData actionData)
    {
        On<BattleTutorialTaskInvokeAdditionalAttack>(static task => task.Invoked());
        On<BattleTutorialTaskCharacterAct>(task => task.Acted(_instance!._gameMaster.logic.FindCharacter(actionData.battleCharacterId)?.npc?.id));
        On<BattleTutorialTaskInvokeSkill>(task => task.Invoked(actionData.skillId));
        On<BattleTutorialTaskKnockOutCharacter>(task =>
        {
            foreach (var effect in actionData.effects)
                if (effect.isKnockedOut != false) task.KnockedOut(effect.toBattleCharacterId);
        });
        if (actionData.effects.Exists(static effect => effect is { warningSkillId: not null, warningSkillLevel: not null })) On<BattleTutorialTaskAttackWarning>(static task => task.ShowWarningRange());
        _isSkillInvoking = false;
    }

    static bool IsMine(BattleCoreCharacter character) => _instance?._gameMaster.logic.myCharacter?.id == character.id;

    /// <summary>Only the task that is waited for learns of it.</summary>
    static void On<T>(Action<T> tell) where T : BattleTutorialTaskData
    {
        if (_instance is not { _doingMainTask: T { isDone: false } task } lesson) return;
        tell(task);
        lesson.UpdateTaskStatus();
    }

    /// <summary>Somebody of the own side strikes a foe.</summary>
    bool IsBlow(SkillActionData deed) => IsOurs(deed.battleCharacterId) && deed.effects.Exists(effect => !IsOurs(effect.toBattleCharacterId));

    bool IsOurs(long characterId) => _gameMaster.logic.FindCharacter(characterId) is { } character && _gameMaster.logic.IsAlly(character);

    bool IsHelp(SkillActionEffectData effect) => effect.attackType == Skill.AttackType.Additional
        && effect.fromBattleCharacterId is { } helper && _gameMaster.logic.FindCharacter(helper) is { } friend && _gameMaster.logic.IsAlly(friend);
}
