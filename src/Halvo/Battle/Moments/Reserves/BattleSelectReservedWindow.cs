using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>Between two orders: whose character has fallen chooses the next one and his cell, the others wait for him.</summary>
public sealed class BattleSelectReservedWindow : Component, IUiComponent, IPerFrameUpdatableComponent
{
    [Layout] BattleReservedCharacterSelection selectionTemplate = null!;
    [Layout] BattleReservedCharacterWaiting waitingTemplate = null!;
    [Layout] BattleReservedCharacterLocating locatingTemplate = null!;

    BattleReservedCharacterSelection? _selection;
    BattleReservedCharacterWaiting? _waiting;
    BattleReservedCharacterLocating? _locating;
    DateTime _endTime;
    BattleGameMaster? _gameMaster;
    BattleCoreCharacter? _selectedCharacter;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => _gameMaster == null;

    public bool shown { get; private set; }

    BattleLogic Logic => _gameMaster!.logic;

    public void Setup(BattleGameMaster gameMaster) => _gameMaster = gameMaster;

    public void Show(DateTime endTime, IEnumerable<BattleCoreCharacter> knockedOuts, float canvasScale)
    {
        var fallen = knockedOuts.ToList();
        (shown, _endTime) = (true, endTime);
        if (_waiting == null)
        {
            _waiting = SceneObject.Instantiate(waitingTemplate, Object);
            _waiting.Setup();
        }
        _waiting.SetKnockedOutList(fallen);
        if (!fallen.Any(IsMine) || _gameMaster!.playerController.players.FirstOrDefault(player => IsMine(player.character)) is not { } figure)
        {
            _waiting.Show(endTime, Logic);
            return;
        }
        _gameMaster.stageScene.filter.EnableBlack(BattleStageFilter.DrawOrder.UnderRangeView, 0.5f);
        _selection ??= SceneObject.Instantiate(selectionTemplate, Object);
        // It is another figure each time.
        _selection.Setup(this, Logic, figure, canvasScale);
        _selection.Show(endTime);
    }

    public void Hide()
    {
        shown = false;
        _gameMaster?.stageScene.filter.DisableBlack();
        _selection?.Hide();
        _locating?.Hide();
        _waiting?.Hide();
    }

    /// <summary>Somebody has come in.</summary>
    public void NotifyReplacement(BattleCoreCharacter newCharacter)
    {
        if (!shown) return;
        if ((newCharacter.userId ?? 0) == Logic.myUserId)
        {
            _selection?.Hide();
            _locating?.Hide();
            _waiting!.Show(_endTime, Logic);
        }
        _waiting!.NotifyReplacement(newCharacter, Logic);
    }

    public void UpdateLocatingTiles() => _locating?.UpdateTiles();

    public bool IsLocatingShown() => _locating is { shown: true };

    public void OnCharacterSelect(BattleCoreCharacter character)
    {
        _selectedCharacter = character;
        if (_locating == null)
        {
            _locating = SceneObject.Instantiate(locatingTemplate, Object);
            _locating.Setup(this, _gameMaster!);
        }
        _locating.Show();
    }

    /// <summary>A cell for the chosen character. If the server refuses, he may choose another one.</summary>
    /// <returns>The tap was meant for this window.</returns>
    public bool OnTileClick(int x, int y)
    {
        if (!shown || !IsLocatingShown() || _selectedCharacter == null) return false;
        _locating!.Hide();
        Logic.ToActive(_selectedCharacter, x, y).OnCompleted(request =>
        {
            if (IsDisposed) return;
            if (request.Success)
            {
                _gameMaster!.stageScene.filter.DisableBlack();
                return;
            }
            // The same cell may be tried again.
            _gameMaster!.actionButtonWindow.HideClickedMoveTile();
            if (shown) _locating.Show();
        });
        return true;
    }

    public void UpdatePerFrame(float deltaTime)
    {
        PerFrameUpdatable.UpdatePerFrame(_selection, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(_waiting, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(_locating, deltaTime);
    }

    public void Dispose()
    {
        _selection?.Dispose();
        _gameMaster = null;
    }

    bool IsMine(BattleCoreCharacter character) => character.userId == Logic.myUserId;
}
