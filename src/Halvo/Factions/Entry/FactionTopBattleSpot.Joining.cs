/*
 * Leads from a button to the matching screen. Each way goes through ChooseParty, then through
 * Enter or Create, and both hand their request to Ask, which connects, sends it and changes the
 * scene. A failed connection or a refused request ends in a reload of the faction screen, except
 * where the error itself leads back to the top. _isTeamOnly decides the privacy of a room joined
 * without a passcode.
 */
using System;
using System.Collections.Generic;
using Ardun;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The way into a room: the party, the line to the server, a place, and the two sides face to face.</summary>
public sealed partial class FactionTopBattleSpot
{
    bool _isTeamOnly;

    [Layout]
    void OnClickSwitchJoinType()
    {
        _isTeamOnly = !_isTeamOnly;
        UpdateJoinType();
    }

    [Layout]
    void OnClickJoinGame()
    {
        _factionTopScene.EndLesson();
        var privacy = _isTeamOnly ? Room.PrivacyType.SameTeamOnly : Room.PrivacyType.Public;
        ChooseParty(party => Enter(privacy, null, party));
    }

    /// <summary>
    /// Two ways: creating a room asks for the party at once, entering one asks for the passcode
    /// first and then for the party.
    /// </summary>
    [Layout]
    void OnClickPasscode() => FactionTopPasscodeMenuPopup.Open(
        () => ChooseParty(Create),
        () => FactionTopPasscodeInputPopup.Open(passcode => ChooseParty(party => Enter(Room.PrivacyType.Private, passcode, party))));

    /// <summary>Who has left his team asks for no room of the team.</summary>
    void UpdateJoinType()
    {
        var hasTeam = MyUserData.Instance!.team != null;
        // Drops the choice when there is no team but does not set it when there is one.
        _isTeamOnly &= hasTeam;
        joinTypeButton.SetInteractable(hasTeam);
        joinTypeButton.SetHighlighted(_isTeamOnly);
        // Without a team the button names the choice that is locked, although _isTeamOnly is
        // false.
        joinTypeButton.text = _isTeamOnly || !hasTeam ? "チーム限定" : "誰でもOK";
    }

    /// <summary>Whoever has thought about a passcode until the battles were over finds none any more.</summary>
    void ChooseParty(Action<List<long>> then)
    {
        // Checked at the moment of choosing, since popups may have been open for a while before
        // this call.
        if (!_factionTopScene.isInBattleList) return;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        _factionTopScene.battleList.HideView().OnEnd(wait.Dispose).OnComplete(() => BattleMatchingMemberConfirmPopupScene.Open(
            sceneManager, _factionTopScene.SetCanvasEnabled, MyUserData.CharacterDeckHistoryKey.Gvg,
            party =>
            {
                // A null party means that none was chosen: the list, hidden before the popup
                // opened, comes back. With a party it stays hidden while the request runs.
                if (party != null) then(party);
                else _factionTopScene.battleList.ShowView();
            },
            -32767, 98));
    }

    /// <summary>
    /// A passcode leads to a private room and no meeting of the two sides is played; without one it
    /// is.
    /// </summary>
    void Enter(Room.PrivacyType privacy, long? passcode, List<long> party) => Ask(
        () => Services.Get<RoomService>().JoinQueue(privacy, _phaseWarData.id, null, passcode, party),
        _ => new BattleMatchingScene.SceneParam(null, privacy, passcode), withVersus: passcode == null);

    /// <summary>
    /// The passcode is known only from the server's answer. The cast holds because Ask passes on
    /// the very operation that the request above returned.
    /// </summary>
    void Create(List<long> party) => Ask(
        () => Services.Get<RoomService>().CreateWithPasswordQueue(_phaseWarData.id, party),
        made => new BattleMatchingScene.SceneParam(null, Room.PrivacyType.Private, ((Operation<RoomCreateWithPasswordQueueResponse>)made).Result.password), withVersus: false);

    /// <summary>
    /// The request comes as a function so that it is not sent before the connection stands. The
    /// shield stays up over both steps, and each outcome has to dispose of it. describe is called
    /// only after success, when a result can be read.
    /// </summary>
    void Ask(Func<Operation> request, Func<Operation, BattleMatchingScene.SceneParam> describe, bool withVersus)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var channel = HalvoMultiplayerServiceManager.Instance;
        channel.ConnectAsync().OnCompleted(connect =>
        {
            if (!connect.Success)
            {
                wait.Dispose();
                PopupUtil.ShowAlert("エラー", "ソケット接続に失敗しました。");
                _factionTopScene.Reload();
                return;
            }
            var queue = request();
            queue.OnCompleted(_ =>
            {
                wait.Dispose();
                if (queue.Success) _factionTopScene.LeaveFor<BattleMatchingScene>(withVersus ? Versus() : null, describe(queue));
                else
                {
                    // The connection was opened for this request, so it is closed again before the
                    // refusal is handled.
                    channel.DisconnectAsync();
                    OnRefused(queue.Exception);
                }
            });
        });
    }

    /// <summary>Whatever the reason, the player finds the battles as they are now.</summary>
    void OnRefused(Exception? exception)
    {
        var error = exception != null ? ErrorData.GetFromException(exception) : null;
        // Nothing is reloaded here, as this kind of error leads away from the screen.
        if (error?.actionType == Error.ActionType.ReturnToTop) return;
        // A wrong passcode and a period that is over bring no alert from here, only the reload.
        // The same holds for errors of other action types and for a missing exception.
        if (error?.actionType == Error.ActionType.ApplicationDecide && error.id is not ((int)ErrorData.ErrorId.RoomJoinWithPasswordFailed or (int)ErrorData.ErrorId.PhaseOutOfPeriod))
            PopupUtil.ShowAlert("抗争", error.message);
        _factionTopScene.Reload();
    }

    /// <summary>
    /// Both entries must be present, or this throws. It is called only on success and without a
    /// passcode.
    /// </summary>
    FactionBattleStartWindow.Param Versus() => new(_phaseWarData.allyEntryData!.factionId, _phaseWarData.opponentEntryData!.factionId);
}
