/*
 * Lets the player choose which of his waiting characters comes in next. Show gathers the
 * candidates and starts the first change; OnChangeButtonClick runs CoChange, which steps to the
 * next one, tells the logic and swaps the figure; OnOkButtonClick hands the chosen one to the
 * window. UpdatePerFrame has to run every frame, because it drives the coroutine as well as the
 * panel, the title and the figure's place. The buttons' interactable flags serve as state: the
 * change button is off while a change runs and after the choice.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Who comes in for the player's own fallen character. His figure stands on the panel and changes its looks.</summary>
public sealed class BattleReservedCharacterSelection : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const int AvatarSortingOrder = 131;
    const int FrameRate = 30;

    /// <summary>
    /// Opacity over 60 frames: 1 at frame 0, 0 at frame 30 and 1 again at frame 60, so the loop has
    /// no jump. At 30 frames a second one round takes 2 seconds.
    /// </summary>
    static readonly AfterEffectsCurveFloat effectCurve = new([0, 10, 20, 30, 40, 50, 60], [1, 0.93f, 0.07f, 0, 0.07f, 0.93f, 1]);

    [Layout] BattleSidePanel? panel = null;
    [Layout] CharacterImageBase? characterImage = null;
    [Layout] Text userNameText = null!;
    [Layout] Text characterNameLevelText = null!;
    [Layout] CanvasGroup titleEffect = null!;
    [Layout] ButtonBase changeButton = null!;
    [Layout] ButtonBase okButton = null!;
    [Layout] SceneObject avatarContainer = null!;
    [Layout] float avatarScale = 1;
    [Layout] SceneObject handicapBonusBalloon = null!;

    List<BattleCoreCharacter> _waitingCharacters = [];
    int _waitingCharacterIndex;
    BattleLogic _logic = null!;
    BattleSelectReservedWindow _window = null!;
    BattleGamePlayer _player = null!;
    UserCoroutine _coroutine = null!;
    DateTime _endTime;
    float _effectFrame;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => panel == null;

    public bool initialized => panel!.state != BattleSidePanel.State.NotInitialized;

    public void Setup(BattleSelectReservedWindow window, BattleLogic logic, BattleGamePlayer player, float canvasScale)
    {
        (_window, _logic, _player, _coroutine) = (window, logic, player, new UserCoroutine());
        panel!.Setup();
    }

    /// <summary>Stays away when nobody is left.</summary>
    public void Show(DateTime endTime)
    {
        // Only the player's own characters count, not those of his friends. The list is taken
        // once, so a status that changes later does not alter it until the next Show.
        _waitingCharacters = [.. _logic.friendTeam!.GetCharacters().Where(one => one.userId == _logic.myUserId && one.status == BattleCharacter.Status.Waiting)];
        (_waitingCharacterIndex, _endTime, _effectFrame) = (0, endTime, 0);
        if (_waitingCharacters.Count == 0) return;
        panel!.Show();
        okButton.SetInteractable(true);
        changeButton.SetInteractable(true);
        changeButton.Object.Active = _waitingCharacters.Count > 1;
        // The first candidate takes the same way as a click, so the change button has to be
        // enabled before. CoChange steps on before it reads: with three waiting the order is 1, 2,
        // 0, and with a single one 1 % 1 gives 0.
        OnChangeButtonClick();
        // A step of no time puts panel, title and figure at their starting places now instead of
        // in the next frame.
        UpdatePerFrame(0);
    }

    public void Hide() => panel!.Hide();

    [Layout]
    public void OnChangeButtonClick()
    {
        if (!changeButton.isInteractable)
        {
            DebugUtil.ReportBug("ボタンが無効化されてるのにOnChangeButtonClickが来た");
            return;
        }
        // Only one change may run: a second one would move the index on while the first still
        // waits for the figure.
        if (!_coroutine.IsEmpty)
        {
            DebugUtil.ReportBug("前のボタンの処理が終わってないのにまた押された");
            return;
        }
        changeButton.SetInteractable(false);
        _coroutine.Start(CoChange());
    }

    [Layout]
    public void OnOkButtonClick()
    {
        if (!okButton.isInteractable) DebugUtil.ReportBug("do not call OnOkButtonClick directly.");
        // The list is empty once the panel has slid away, so a late click chooses nobody.
        if (_waitingCharacters.Count == 0) return;
        _window.OnCharacterSelect(_waitingCharacters[_waitingCharacterIndex]);
        Hide();
        // This also speaks to a CoChange still under way: at its end it reads this flag and leaves
        // the change button off.
        okButton.SetInteractable(false);
        changeButton.SetInteractable(false);
    }

    public void UpdatePerFrame(float deltaTime)
    {
        _coroutine.MoveNext();
        // True comes only in the frame in which the panel has gone; the candidates are dropped
        // then and not already in Hide.
        if (panel!.UpdatePerFrame(deltaTime, _endTime)) (_waitingCharacters, _waitingCharacterIndex) = ([], 0);
        if (panel.state is BattleSidePanel.State.NotInitialized or BattleSidePanel.State.Idle) return;
        titleEffect.Alpha = effectCurve.GetLooped(_effectFrame);
        _effectFrame += FrameRate * deltaTime;
        // The container's place is read anew each frame, so the figure keeps to it while things
        // move.
        _player.SetAvatarPositionOnUi(AvatarPoint());
    }

    public void Dispose()
    {
        // The coroutine exists only after Setup, hence the null check.
        _coroutine?.Dispose();
        _waitingCharacters = [];
        panel = null;
    }

    /// <summary>Everybody sees whom the player is thinking of.</summary>
    IEnumerator CoChange()
    {
        _waitingCharacterIndex = (_waitingCharacterIndex + 1) % _waitingCharacters.Count;
        var candidate = _waitingCharacters[_waitingCharacterIndex];
        ShowNames(candidate);
        // The telling is not waited for here. The figure changes meanwhile, and only the end of
        // the method holds until both are done.
        var telling = _logic.ToActiveSyncSelection(candidate);
        var figure = _player.avatarController;
        // Looks from an earlier request have to be finished before new ones are applied; the
        // second wait is for the new ones.
        yield return figure.CoWaitApplyRenderingDataAsync();
        figure.ApplyRenderingDataAsync(candidate);
        yield return figure.CoWaitApplyRenderingDataAsync();
        // The panel may have begun to close during the waits; the figure is then not put on it.
        if (panel!.isOpen) _player.SetAvatarOnUi(AvatarPoint(), avatarScale, AvatarSortingOrder, directionIsLeft: false, clearAllAbnormalStatus: true);
        while (!telling.IsCompleted) yield return null;
        // Once he has chosen, nobody else is looked at.
        if (okButton.isInteractable) changeButton.SetInteractable(true);
    }

    void ShowNames(BattleCoreCharacter candidate)
    {
        // The image is optional in the layout. It shows only for a candidate with an npc.
        if (characterImage != null)
        {
            characterImage.Object.Active = candidate.npc != null;
            if (candidate.npc is { } npc) characterImage.Setup(npc);
        }
        handicapBonusBalloon.Active = candidate.handicapInfo != null;
        // Escaped, so that markup characters in a name appear as text.
        userNameText.Value = Markup.Escape(candidate.name);
        // Without an npc the name is empty and only the level remains, as in " Lv5".
        characterNameLevelText.Value = $"{candidate.npc?.name} Lv{candidate.level}";
    }

    Vector3 AvatarPoint() => BaseScene.instance!.camera2d.WorldToScreen(avatarContainer.Placement.Position);
}
