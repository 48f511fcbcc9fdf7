using System;
using System.Collections;
using System.Globalization;
using Engine;
using Halvo.Models.Data;
using Halvo.SyncTimeUtil;

namespace Halvo;

/// <summary>Until the first order: loading, start cells, the rivals' entrance.</summary>
public sealed partial class BattleProceedManagerGvg
{
    IEnumerator CoStart(long battleId, Battle.BattleStatus battleStatus)
    {
        yield return _gvgLogic.CoStart(battleId, battleStatus);
        if (_gvgLogic.isFatalError) yield break;
        while (gameMaster == null) yield return null;
        _isBeforeLoading = _gvgLogic.battleStatus == Battle.BattleStatus.PrepareBeforeLoadingCompleted;
        yield return master.CoSetup(playStartAnimation: _isBeforeLoading);
        if (_isBeforeLoading && !_gvgLogic.othersLoadComplete)
        {
            _gvgLogic.LoadingCompleted();
            while (!_gvgLogic.othersLoadComplete) yield return null;
        }
        _coroutine.SetNext(CoFinishInitialize());
    }

    IEnumerator CoFinishInitialize()
    {
        yield return battleScene.CoFinishLoading();
        battleScene.DestroyLoadingScene();
        if (_gvgLogic.isInitialPositionSettingTime) _coroutine.SetNext(CoInitialPosition(_gvgLogic.initPosCanBeSetUntil ?? default));
        else
        {
            master.playerController.AppearImmediatelyAll();
            StartWatching();
            _coroutine.SetNext(CoWaitOrderStart());
        }
        _gvgLogic.StartMessageFlushing();
        master.StartGame();
        if (long.TryParse(Preferences.GetText(PlayerPrefsKey.NO_CONTROL_PENALTY_BATTLE_ID, "0"), CultureInfo.InvariantCulture, out var punished) && punished == _gvgLogic.battleId) ShowNoControlPopup();
    }

    IEnumerator CoInitialPosition(DateTime until)
    {
        while (master.IsPlayingBattleStartAnimation()) yield return null;
        master.ShowBottomRightUi();
        master.ShowBottomLeftUi();
        master.ShowInitialPositionMessage(until);
        LookAtStartCells();
        master.actionButtonWindow.SetupSelectionMovingRange(_gvgLogic.GetInitialPositions(forAlly: true));
        master.actionButtonWindow.ShowMoveRange(moveCamera: false);
        if (_gvgLogic.myCharacter!.handicapInfo != null) master.overlay.PlayHandicapDisplay(_gvgLogic.myCharacter);
        foreach (var friend in master.playerController.friends) Enter(friend);
        // They stand one before the other, and the player looks for his own.
        foreach (var friend in master.playerController.friendsExceptMe) friend.SetAvatarTopStatusCleanness(true);
        _allyEntered = true;
        while (until.IsFuture() && _startOrderRequest == null && _endRequest == null) yield return null;
        foreach (var friend in master.playerController.friendsExceptMe) friend.SetAvatarTopStatusCleanness(false);
        master.OnInitialPositionSettingEnd();
        while (_startOrderRequest == null && _endRequest == null) yield return null;
        if (_endRequest != null)
        {
            // Decided before anybody has struck a blow.
            _coroutine.SetNext(CoWaitOrderStart());
            yield break;
        }

        var camera = master.stageScene.cameraController;
        if (_gvgLogic.currentOrderStartAt.IsPast())
        {
            // On a slow machine the opening takes longer than the time to choose a place: the first order goes already.
            foreach (var enemy in master.playerController.enemies) enemy.AppearImmediately();
            camera.ResetScreenMargin();
        }
        else yield return CoMeet(camera);
        master.actionButtonWindow.OnCharacterStateChange();
        StartWatching();
        _coroutine.SetNext(CoWaitOrderStart());
    }

    /// <summary>The rivals come in, and everybody greets.</summary>
    IEnumerator CoMeet(BattleCameraController camera)
    {
        Greet(EmoticonType.MultiPlayerId.Yoroshiku, master.playerController.friends, 0, 0.5f);
        camera.Focus(_gvgLogic.enemyTeam!.GetActiveCharacters());
        foreach (var enemy in master.playerController.enemies) Enter(enemy);
        yield return master.playerController.CoWaitMove();
        camera.ResetScreenMargin();
        camera.Focus(_gvgLogic.myCharacter!);
        Greet(EmoticonType.MultiPlayerId.Yoroshiku, master.playerController.enemies, 0, 0.5f);
    }

    /// <summary>With some cells towards the middle, where the others will come from.</summary>
    void LookAtStartCells()
    {
        const int Ahead = 3;
        var (minX, maxX, minY, maxY) = (int.MaxValue, BattleUtil.UnsetCell, int.MaxValue, BattleUtil.UnsetCell);
        foreach (var cell in _gvgLogic.GetInitialPositions(forAlly: true))
            (minX, maxX, minY, maxY) = (Math.Min(minX, cell.x), Math.Max(maxX, cell.x), Math.Min(minY, cell.y), Math.Max(maxY, cell.y));
        if (minX > maxX) return;
        if (minX + maxX < master.stageSizeX) maxX += Ahead;
        else minX -= Ahead;
        var camera = master.stageScene.cameraController;
        camera.SetScreenMargin(-40, 0, 135, 0);
        camera.FocusBox(minX, maxX, minY, maxY);
    }

    void Enter(BattleGamePlayer player) => player.Appear(master.FindEntry(player.character.position.x < master.stageSizeX / 2), null);

    /// <summary>The computer's people are polite.</summary>
    void Greet(EmoticonType.MultiPlayerId feeling, System.Collections.Generic.IEnumerable<BattleGamePlayer> players, float earliest, float latest)
    {
        foreach (var player in players)
            if (player.character.isDummyUser) master.PlayEmoticon(player, new EmoticonType(feeling), Rng.Range(earliest, latest));
    }
}
