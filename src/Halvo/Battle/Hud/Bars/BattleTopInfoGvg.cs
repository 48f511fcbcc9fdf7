using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The bar of battles between players: turn, time, knock-outs and points.</summary>
public sealed class BattleTopInfoGvg : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const int Infinity = int.MaxValue;

    static readonly Color Ours = new(0, 1, 1), Theirs = new(1, 0.5f, 0);

    [Layout] Image order = null!;
    [Layout] Sprite? firstOrderBlueSprite = null;
    [Layout] Sprite? firstOrderOrangeSprite = null;
    [Layout] Sprite? secondOrderBlueSprite = null;
    [Layout] Sprite? secondOrderOrangeSprite = null;

    /// <summary>Lines of the bar in the colour of the side whose turn it is.</summary>
    [Layout] Graphic frame = null!;

    [Layout] OrderClock clock = null!;
    [Layout] Text turnText = null!;
    [Layout] BattleScoreTotal score = null!;
    [Layout] BattleEndTurnButton endTurnButtonTemplate = null!;
    [Layout] SceneObject endTurnButtonRoot = null!;
    [Layout] BattleKnockOutCounter knockOutCounter = null!;

    int finalTurnNumber;
    BattleGameMaster? gameMaster;
    BattleEndTurnButton endTurnButton = null!;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => gameMaster == null;

    public void Setup(BattleGameMaster gameMaster)
    {
        this.gameMaster = gameMaster;
        var logic = gameMaster.logic;
        finalTurnNumber = logic.finalTurnNumber ?? Infinity;
        turnText.Enabled = logic.finalTurnNumber != null;
        SetTurn(logic.currentTurnNumber);
        knockOutCounter.Setup(logic.friendTeam!.knockOutCount, logic.enemyTeam!.knockOutCount);
        score.Object.Active = !logic.isArena;
        if (!logic.isArena) score.SetScoreImmediate(logic.scoreTotal);
        order.Sprite = logic.IsMyOrder() ? firstOrderBlueSprite : secondOrderBlueSprite;
        endTurnButton = SceneObject.Instantiate(endTurnButtonTemplate, endTurnButtonRoot);
        endTurnButton.Setup(OnClickEndTurnButton, () => gameMaster?.actionButtonWindow.TellReason("仲間待ち", "ターン終了"));
        endTurnButton.hideAutomatically = false;
        endTurnButton.Hide();
        clock.Hide();
    }

    public void OnWillOrderStart(bool isMyOrder, int currentTurn, Battle.OrderSequence orderSequence)
    {
        SetTurn(currentTurn);
        var isFirst = orderSequence == Battle.OrderSequence.First;
        turnText.Color = frame.Color = isMyOrder ? Ours : Theirs;
        if (isMyOrder)
        {
            order.Sprite = isFirst ? firstOrderBlueSprite : secondOrderBlueSprite;
            ShowEndTurnButton();
        }
        else
        {
            order.Sprite = isFirst ? firstOrderOrangeSprite : secondOrderOrangeSprite;
            endTurnButton.Hide();
        }
    }

    public void OnOrderEnd() => endTurnButton.Hide();

    public void OnOrderEndRequest(bool isMyCharacter)
    {
        if (isMyCharacter) endTurnButton.Hide();
    }

    public void OnRequestProceedOrderFailed() => ShowEndTurnButton();

    public void OnWillKnockOut(BattleCoreCharacter knockedOut, Battle.OrderSequence myOrderSequence, out BattleKnockOutCounterItem counterItem, out bool isFriendsPoint) =>
        knockOutCounter.OnWillKnockOut(knockedOut, myOrderSequence, out counterItem, out isFriendsPoint);

    public void OnParticleArrived(BattleKnockOutCounterItem item)
    {
        if (!IsDisposed) knockOutCounter.OnParticleArrive(item);
    }

    public void AddScore(BattleScoreTotal.ScoreType scoreType, int score)
    {
        if (this.score.Object.Active) this.score.AddScore(scoreType, score);
    }

    public void OnClickEndTurnButton()
    {
        endTurnButton.SetClickable(false);
        gameMaster?.logic.EndOrder();
    }

    public void UpdatePerFrame(float deltaTime)
    {
        var logic = gameMaster!.logic;
        knockOutCounter.UpdatePerFrame(deltaTime);
        if (logic.IsInOrderTime()) clock.Show(logic.secondsUntilOrderEnd);
        else clock.Hide();
        score.UpdatePerFrame(deltaTime);
        PerFrameUpdatable.UpdatePerFrame(endTurnButton, deltaTime);
    }

    public void Dispose() => gameMaster = null;

    void ShowEndTurnButton()
    {
        endTurnButton.Show();
        endTurnButton.SetClickable(true);
    }

    void SetTurn(int turn)
    {
        if (turnText.Enabled) turnText.Value = $"{turn}/{finalTurnNumber}ターン";
    }
}
