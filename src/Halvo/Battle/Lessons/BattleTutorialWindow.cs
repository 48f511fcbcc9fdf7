/*
 * Turns the state of a lesson's tasks into what the player sees: locked controls, spotlight, hand
 * and conversation. SetupAfterGameMasterInitialized has to come before any battle task, since it
 * stores the game master and registers OnTaskStatusChanged, which hands open tasks to OnStarted
 * and finished ones to OnFinished. OnUpdate watches the awaited control or target and passes its
 * task over when it has been unusable for too long. After Dispose, task changes and updates are
 * ignored.
 */
using System;
using System.Linq;
using Engine;
using static Halvo.BattleTutorialManager;
using ButtonType = Halvo.BattleTutorialTaskClickButton.ButtonType;

namespace Halvo;

/// <summary>What the player sees of a lesson: who speaks, which control is meant, and which ones rest.</summary>
public sealed class BattleTutorialWindow : SceneRoot
{
    /// <summary>The guide's spotlight lies between them.</summary>
    const int AboveSpotlight = 450, UnderSpotlight = 124;

    const float Dark = 0.5f;

    [Layout] Canvas canvas = null!;
    [Layout] BattleTutorialConversation conversation = null!;
    [Layout] BattleTutorialFinger fingerTemplate = null!;
    [Layout] UiRect fingerRoot = null!;

    /// <summary>So long a control can be of no use before the lesson lets go.</summary>
    const float Patience = 4;

    SceneObjectPoolManager<BattleTutorialFinger> _fingerPool = null!;
    /// <summary>
    /// Null before the setup and after Dispose. The three shortcuts Actions, Controls and Stage do
    /// not check it, so their callers have to.
    /// </summary>
    BattleGameMaster? _gameMaster;
    /// <summary>
    /// Set while a target is to be struck; OnUpdate then looks at it before _awaited.
    /// </summary>
    BattleGamePlayer? _target;
    (IFocusable Control, BattleTutorialTaskData.TaskType Task)? _awaited;
    /// <summary>
    /// Time without a usable control or target, shared by both and set back to 0 when a new one is
    /// awaited.
    /// </summary>
    float _waited;

    public bool isTalking => conversation.isTalking;

    BattleActionButtonWindow Actions => _gameMaster!.actionButtonWindow;

    BattleControlPlayerWindow Controls => _gameMaster!.controlPlayerWindow;

    BattleStageScene Stage => _gameMaster!.stageScene;

    public void SetupAfterGameMasterInitialized(BattleGameMaster gameMaster)
    {
        _gameMaster = gameMaster;
        SetCallback(OnTaskStatusChanged);
        ListenToConversation();
    }

    /// <summary>Something is said before the battle opens.</summary>
    public void SetupConversation(Action onComplete) => conversation.Setup(null, _ =>
    {
        // Puts the usual handlers back first, so that a conversation started by onComplete reaches
        // them and not this callback.
        ListenToConversation();
        onComplete();
    });

    /// <summary>
    /// Relies on the first main task of this scenario being a conversation; the cast throws on any
    /// other task.
    /// </summary>
    public void PlayConversation() => conversation.Play((BattleTutorialTaskViewDirection)BattleTutorialArrangement.GenerateMainTasks(Scenario.Zeroth, null)[0]);

    /// <summary>Shows how a pin is dragged, until the task of this kind has ended.</summary>
    public BattleTutorialFinger ObtainFinger(BattleTutorialTaskData.TaskType indentifier)
    {
        var finger = _fingerPool.Obtain();
        // The kind serves as a tag by which ReturnFingers later finds the finger.
        finger.indentifier = (int)indentifier;
        return finger;
    }

    public void Dispose() => (_gameMaster, _target, _awaited) = (null, null, null);

    protected override void OnCreate()
    {
        base.OnCreate();
        _fingerPool = new(() =>
        {
            var finger = SceneObject.Instantiate(fingerTemplate);
            finger.Setup(fingerRoot);
            return finger;
        });
    }

    protected override void OnDestroy()
    {
        _fingerPool.Shutdown();
        base.OnDestroy();
    }

    /// <summary>If the blow was refused or the card put back, the player chooses anew by himself.</summary>
    protected override void OnUpdate()
    {
        if (_gameMaster != null) Controls.SetShade(conversation.isShading);
        if (_gameMaster is not { running: true }) return;
        PassOverMissed();
        if (IsPlayerFree && Controls.focusableTurnEndButton is { isFocusable: false } end) end.OnHighlight();
        if (_gameMaster == null || _target == null && _awaited == null) return;
        // A single usable frame sets the time back to 0. With 3.9 gathered and a delta of 0.2, an
        // unusable control reaches 4.1 and is given up. Unscaled time does not depend on the speed
        // of the game.
        _waited = (_target?.IsInvokeButtonClickable() ?? _awaited!.Value.Control.isFocusable) ? 0 : _waited + Time.UnscaledDelta;
        if (_waited < Patience) return;
        // The kind is read before the fields are cleared, as it depends on them. They are cleared
        // before SkipForcely, so that a task which starts during that call keeps the values it
        // sets.
        var task = _target != null ? BattleTutorialTaskData.TaskType.SelectTarget : _awaited!.Value.Task;
        (_target, _awaited) = (null, null);
        SkipForcely(task);
        // Without a chosen card there is nothing to strike with, so the choice of a target is
        // dropped as well.
        if (task == BattleTutorialTaskData.TaskType.SelectCard) SkipForcely(BattleTutorialTaskData.TaskType.SelectTarget);
        // Tested anew: had Dispose run during the calls above, Controls would dereference null
        // below.
        if (_gameMaster == null) return;
        EnableControls(true);
        Controls.focusableTurnEndButton?.OnHighlight();
    }

    void ListenToConversation() => conversation.Setup(OnStartDirection, OnCurrentDirectionCompleted);

    void OnTaskStatusChanged(BattleTutorialTaskData task)
    {
        if (_gameMaster == null) return;
        if (task.isDone)
        {
            // Compared by kind, so the end of a task of another kind leaves the wait running.
            if (task.taskType == _awaited?.Task) _awaited = null;
            // Hides the spotlight whatever the kind is, before OnFinished adjusts the controls.
            ReturnFingers(task.taskType);
            OnFinished(task);
        }
        else OnStarted(task);
    }

    void OnStarted(BattleTutorialTaskData task)
    {
        switch (task)
        {
            case BattleTutorialTaskClickButton click: PointAtButton(click.buttonType); break;
            case BattleTutorialTaskSelectCard card: PointAtCard(card.skillId); break;
            case BattleTutorialTaskWillMove move:
                EnableControls(false);
                EnableStage(false);
                guide.ShowHandForBattle(new BattleTutorialArrangement.Cell(move.targetX, move.targetY, Stage.camera3d), TutorialHand.Direction.DownRight);
                // Has to follow EnableStage(false), which itself calls EnableBlack with a
                // different draw order.
                Stage.filter.EnableBlack(BattleStageFilter.DrawOrder.OverRangeView, Dark);
                Actions.OnHighlightRangeTileForTutorial(move.targetX, move.targetY);
                break;
            // The wait for turn 1 locks the controls. For other turns and for waves nothing
            // happens until the task is done.
            case BattleTutorialTaskProceedTurn turn when turn.IsStart(): EnableControls(false); break;
            case BattleTutorialTaskViewDirection talk: conversation.Play(talk); break;
            case BattleTutorialTaskFillMoveGauge:
                Actions.focusableMoveButton.OnHighlight();
                Controls.focusableTurnEndButton?.OnUnhighlight();
                break;
            // The lookup is part of the guard, so the case applies only if a player with this id
            // is found. _target then stays set until the task finishes, patience runs out or
            // Dispose is called.
            case BattleTutorialTaskSelectTarget { target.id: var id } when _gameMaster!.playerController.Find(id) is { } target:
                (_target, _waited) = (target, 0);
                var strike = new BattleTutorialStrike(target);
                strike.OnHighlight();
                guide.SpotlightShowForBattle(strike, TutorialHand.Direction.DownRight);
                break;
            case BattleTutorialTaskDidMove or BattleTutorialTaskBattleStart: EnableControls(false); break;
        }
    }

    void OnFinished(BattleTutorialTaskData task)
    {
        switch (task)
        {
            case BattleTutorialTaskClickButton:
                conversation.SetHidden();
                EnableControls(true);
                break;
            case BattleTutorialTaskDidMove or BattleTutorialTaskBattleStart: EnableControls(true); break;
            // Ends the manual mode that the AttackWarning case enters. If the button is of another
            // type, the cast gives null and nothing happens.
            case BattleTutorialTaskPutNavi: (Controls.focusableAutoTypeButton as BattleAutoTypeButton)?.ExitForceManualMode(); break;
            case BattleTutorialTaskInvokeAdditionalAttack:
                Controls.focusableTurnEndButton?.OnHighlight();
                LetFriendsWait(false);
                break;
            case BattleTutorialTaskCharacterAct:
                LetFriendsWait(false);
                _gameMaster!.logic.myCharacter?.SetActionPauseForTutorial(false);
                break;
            case BattleTutorialTaskWillMove:
                conversation.SetHidden();
                EnableControls(true);
                EnableStage(true);
                Controls.focusableTurnEndButton?.OnUnhighlight();
                break;
            case BattleTutorialTaskProceedTurn turn:
                if (turn.enableUiWhenDone) EnableControls(true);
                if (turn.enableTurnEndWhenDone) Controls.focusableTurnEndButton?.OnHighlight();
                // Among these cases, InvokeAdditionalAttack and CharacterAct let the friends go
                // again.
                if (turn.enableAiPauseWhenDone) LetFriendsWait(true);
                break;
            case BattleTutorialTaskSelectTarget:
                _target = null;
                EnableControls(true);
                Controls.focusableTurnEndButton?.OnUnhighlight();
                break;
            case BattleTutorialTaskAttackWarning:
                StoryState.Obtain().ReadPinForTutorial();
                (Controls.focusableAutoTypeButton as BattleAutoTypeButton)?.EnterForceManualMode();
                break;
        }
    }

    void PointAtButton(ButtonType type)
    {
        // The whole is dimmed before the one button is lit; in the reverse order, dimming its
        // window could undo the highlight.
        EnableControls(false);
        var (button, direction) = type switch
        {
            ButtonType.Move => (Actions.focusableMoveButton, TutorialHand.Direction.UpRight),
            ButtonType.Brust => (Actions.focusableChainButton, TutorialHand.Direction.UpRight),
            ButtonType.TurnEnd => (Controls.focusableTurnEndButton, TutorialHand.Direction.DownLeft),
            ButtonType.Auto => (Controls.focusableAutoTypeButton, TutorialHand.Direction.DownLeft),
            _ => throw new ArgumentOutOfRangeException(nameof(type)),
        };
        if (type == ButtonType.Auto) StoryState.Obtain().ClickedAutoTypeButtonForTutorial();
        button?.OnHighlight();
        if (button is { isFocusable: true })
        {
            guide.SpotlightShowForBattle(button, direction);
            // The words that ask for it stay readable.
            canvas.Order = AboveSpotlight;
            Await(button, BattleTutorialTaskData.TaskType.ClickButton);
        }
        else
        {
            // The button is missing or cannot be pressed, so there is nothing to wait for. With
            // the move button the step to the cell is dropped too, because it begins with that
            // button.
            SkipForcely(BattleTutorialTaskData.TaskType.ClickButton);
            if (type == ButtonType.Move) SkipForcely(BattleTutorialTaskData.TaskType.WillMove);
        }
    }

    /// <summary>
    /// Resets the time along with the control, so that each new one gets the full patience.
    /// </summary>
    void Await(IFocusable control, BattleTutorialTaskData.TaskType task) => (_awaited, _waited) = ((control, task), 0);

    /// <summary>Whoever does not hold the card goes on without it.</summary>
    void PointAtCard(int? skillId)
    {
        EnableControls(false);
        // Without an id the character's own card is sought. The cast gives null for a focusable
        // that is not a skill card, and the task is then passed over below.
        var card = (skillId is { } id ? Actions.GetFocusableCard(id) : Actions.GetFocusableCharacterCard()) as BattleSkillCard;
        // The card found is checked once more: for id 12 it must carry 12, and without an id its
        // skill must be a character skill.
        if (card != null && (skillId == null ? card.skill is { isCharacterSkill: true } : card.skillId == skillId))
        {
            card.OnHighlight();
            if (card.isFocusable)
            {
                guide.SpotlightShowForBattle(card, TutorialHand.Direction.UpLeft);
                Await(card, BattleTutorialTaskData.TaskType.SelectCard);
                return;
            }
        }
        EnableControls(true);
        SkipForcely(BattleTutorialTaskData.TaskType.SelectCard);
        SkipForcely(BattleTutorialTaskData.TaskType.SelectTarget);
    }

    /// <summary>A line has been said: now the player sees what it is about.</summary>
    void OnStartDirection(BattleTutorialDirection line)
    {
        // Clears the hand, spotlight and tile of the line before. Actions needs the game master,
        // so this handler belongs to conversations within a battle; SetupConversation passes null
        // in its place.
        ReturnFingers(BattleTutorialTaskData.TaskType.ViewDirection);
        Actions.HideMoveTileForTutorial();
        if (line.GetFocusable() is { } focusable)
        {
            // With a direction only the hand is shown. Without one the spotlight is used, and the
            // canvas has to rise above it, from 124 to 450, until ReturnFingers lowers it again.
            if (line.handDirection is { } direction) guide.ShowHandForBattle(focusable, direction);
            else
            {
                canvas.Order = AboveSpotlight;
                guide.SpotlightShowForBattle(focusable, null);
            }
        }
        if (line.cell is { } cell) Actions.ShowMoveTileForTutorial(cell.x, cell.y);
        // Two searches in a row: the npc id leads to a friend, and his character id to the player
        // on the stage. If either finds nobody, no emoticon is played.
        if (line.answeringNpcId is { } npcId && _gameMaster!.logic.GetActiveFriendsExceptMe().FirstOrDefault(friend => friend.npc?.id == npcId) is { } meant
            && _gameMaster.playerController.Find(meant.id) is { } player)
            _gameMaster.PlayEmoticon(player, new EmoticonType(EmoticonType.MultiPlayerId.ComeOn));
    }

    void OnCurrentDirectionCompleted(BattleTutorialTaskViewDirection task)
    {
        ReturnFingers(task.taskType);
        // A conversation outside a battle has no game master and no tile to hide, yet
        // DidViewDirection is still told that it ended.
        if (_gameMaster != null) Actions.HideMoveTileForTutorial();
        DidViewDirection(task);
    }

    /// <summary>With them go the spotlight and its hand.</summary>
    void ReturnFingers(BattleTutorialTaskData.TaskType indentifier)
    {
        _fingerPool.Return(_fingerPool.usingItems.Where(finger => finger.indentifier == (int)indentifier));
        canvas.Order = UnderSpotlight;
        guide.SpotlightHideForBattle();
    }

    void EnableControls(bool isOn)
    {
        if (isOn)
        {
            Actions.OnHighlight();
            Controls.OnHighlight();
        }
        else
        {
            Controls.OnUnhighlight();
            Actions.OnUnhighlight();
        }
    }

    void EnableStage(bool isOn)
    {
        if (isOn)
        {
            _gameMaster!.playerController.OnHighlight();
            Stage.filter.DisableBlack();
        }
        else
        {
            _gameMaster!.playerController.OnUnhighlight();
            Stage.filter.EnableBlack(BattleStageFilter.DrawOrder.UnderAvatarShadow, Dark);
        }
    }

    void LetFriendsWait(bool isWaiting)
    {
        // Leaves out the player's own character, whom the CharacterAct case releases by a separate
        // call.
        foreach (var friend in _gameMaster!.logic.GetActiveFriendsExceptMe()) friend.SetActionPauseForTutorial(isWaiting);
    }
}
