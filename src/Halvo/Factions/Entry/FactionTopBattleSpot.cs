using System;
using System.Collections.Generic;
using System.Globalization;
using Ardun;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>One battle: who against whom, how it goes, and the way in. Joining goes by the party, the line to the server and a place to the two sides face to face.</summary>
public sealed class FactionTopBattleSpot : BaseScript
{
    readonly PictureSlot _picture = new();

    [Layout] CroppedImage spotBackground = null!;
    [Layout] Graphic allyColor = null!;
    [Layout] Graphic opponentColor = null!;
    [Layout] CharacterImage allyCharacterImage = null!;
    [Layout] CharacterImage opponentCharacterImage = null!;
    [Layout] Image battleTypeText = null!;
    [Layout] Sprite[] battleTypeSpriteTexts = [];
    [Layout] SceneObject fire = null!;
    [Layout] SceneObject defenseFire = null!;
    [Layout] Text spotName = null!;
    [Layout] SceneObject[] spotRarity = [];
    [Layout] Text allyScore = null!;
    [Layout] Text opponentScore = null!;
    [Layout] Image allyGauge = null!;
    [Layout] Graphic opponentGauge = null!;
    [Layout] Image ratioPlate = null!;
    [Layout] Text ratioText = null!;
    [Layout] PlateButton joinTypeButton = null!;
    [Layout] SceneObject teamMemberWaiting = null!;

    [Layout] public BoostBalloon boost { get; private set; } = null!;

    [Layout] public ButtonBase joinButtleButton { get; private set; } = null!;

    PhaseWarData _phaseWarData = null!;
    FactionTopScene _factionTopScene = null!;
    bool _isTeamOnly;

    public UiRect gauge => allyGauge.Rect;

    public bool isShowBoost => _phaseWarData?.teamNpcBond is { bondBoostStatus: Devote.BondBoostStatus.OnBoost };

    public void Setup(FactionTopScene scene, PhaseData phase, PhaseWarData war)
    {
        (_factionTopScene, _phaseWarData) = (scene, war);
        var (ally, opponent, spot) = (war.allyEntryData!, war.opponentEntryData!, war.spotData!);
        _picture.Load(_ => spot.LoadSpotAsync(spotBackground.Object), spotBackground.ReplaceSprite);
        var isRecapture = phase.termNumber == Season.TermNumber.Recapture;
        var isDefense = isRecapture && war.spot.ownerFactionId == ally.factionId;
        battleTypeText.Object.Active = isRecapture;
        battleTypeText.Sprite = battleTypeSpriteTexts[isDefense ? 1 : 0];
        (fire.Active, defenseFire.Active) = (!isDefense, isDefense);
        spotName.Value = spot.name;
        for (var i = 0; i < spotRarity.Length; i++) spotRarity[i].Active = i < spot.rarity;
        Show(allyCharacterImage, ally);
        Show(opponentCharacterImage, opponent);
        var (own, other) = (FactionData.GetToneColor(ally.factionId), FactionData.GetToneColor(opponent.factionId));
        (allyColor.Color, opponentColor.Color) = (own.WithAlpha(0.55f), other.WithAlpha(0.86f));
        (allyGauge.Color, opponentGauge.Color) = (own, other);
        (allyScore.Value, opponentScore.Value) = (ally.score.ToString(CultureInfo.InvariantCulture), opponent.score.ToString(CultureInfo.InvariantCulture));
        var share = ally.score + opponent.score <= 0 ? 0.5f : (float)(ally.score / (double)(ally.score + opponent.score));
        allyGauge.Fill = share;
        ShowRatio(Dominance.FindStep(ally.score, opponent.score));
        teamMemberWaiting.Active = war.isTeamMemberParticipating;
        boost.Setup(war.teamNpcBond);
        UpdateJoinType();
    }

    protected override void OnDestroy()
    {
        _picture.Dispose();
        base.OnDestroy();
    }

    static void Show(CharacterImage portrait, PhaseWarEntryData entry) => portrait.SetupByNpcId(entry.npcId).OnCompleted(_ =>
    {
        if (portrait.IsGone()) return;
        portrait.SetFaceType(entry.facialExpressionType);
        portrait.eyeTweenType = CharacterImageBase.EyeTweenType.Stoped;
    });

    /// <summary>The battle that goes badly is the loudest.</summary>
    void ShowRatio(int step)
    {
        ratioText.Value = step == 0 ? "ピンチ！" : Dominance.GetLabel(step);
        ratioPlate.Color = step == 0 ? HouseColours.Yellow : step > 2 ? HouseColours.Red : HouseColours.Paper;
        ratioText.Color = step > 2 ? HouseColours.Paper : HouseColours.Ink;
        ratioPlate.Rect.LocalScale = new(step == 0 ? 1.18f : 1);
    }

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

    [Layout]
    void OnClickPasscode() => FactionTopPasscodeMenuPopup.Open(
        () => ChooseParty(Create),
        AskPasscode);

    void AskPasscode() => FactionTopPasscodeInputPopup.Open(passcode => ChooseParty(party => Enter(Room.PrivacyType.Private, passcode, party)));

    /// <summary>Who has left his team asks for no room of the team.</summary>
    void UpdateJoinType()
    {
        var hasTeam = MyUserData.Instance!.team != null;
        _isTeamOnly &= hasTeam;
        joinTypeButton.SetInteractable(hasTeam);
        joinTypeButton.SetHighlighted(_isTeamOnly);
        joinTypeButton.text = _isTeamOnly || !hasTeam ? "チーム限定" : "誰でもOK";
    }

    /// <summary>Whoever has thought about a passcode until the battles were over finds none any more.</summary>
    void ChooseParty(Action<List<long>> then)
    {
        if (!_factionTopScene.isInBattleList) return;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        _factionTopScene.battleList.HideView().OnEnd(wait.Dispose).OnComplete(() => BattleMatchingMemberConfirmPopupScene.Open(
            sceneManager, _factionTopScene.SetCanvasEnabled, MyUserData.CharacterDeckHistoryKey.Gvg,
            party =>
            {
                if (party != null) then(party);
                else _factionTopScene.battleList.ShowView();
            }));
    }

    void Enter(Room.PrivacyType privacy, long? passcode, List<long> party) => Ask(
        () => Services.Get<RoomService>().JoinQueue(privacy, _phaseWarData.id, null, passcode, party),
        _ => new BattleMatchingScene.SceneParam(null, privacy, passcode), withVersus: passcode == null, passcode == null ? null : AskPasscode);

    void Create(List<long> party) => Ask(
        () => Services.Get<RoomService>().CreateWithPasswordQueue(_phaseWarData.id, party),
        made => new BattleMatchingScene.SceneParam(null, Room.PrivacyType.Private, ((Operation<RoomCreateWithPasswordQueueResponse>)made).Result.password), withVersus: false);

    void Ask(Func<Operation> request, Func<Operation, BattleMatchingScene.SceneParam> describe, bool withVersus, Action? tryAgain = null) => RoomEntry.Ask(
        request,
        queue => _factionTopScene.LeaveFor<BattleMatchingScene>(withVersus ? Versus() : null, describe(queue)),
        error => OnRefused(error, tryAgain),
        _factionTopScene.Reload);

    /// <summary>The player reads why, then he is where he can try again: as long as the battles last, before their list.</summary>
    void OnRefused(Exception? exception, Action? tryAgain)
    {
        var error = exception != null ? ErrorData.GetFromException(exception) : null;
        if (error?.actionType == Error.ActionType.ReturnToTop) return;
        if (error?.actionType != Error.ActionType.ApplicationDecide) _factionTopScene.Reload();
        else
            PopupUtil.ShowAlert(error.name, error.message).OnClose(() =>
            {
                if (error.id == (int)ErrorData.ErrorId.PhaseOutOfPeriod || !_factionTopScene.isInBattleList)
                {
                    _factionTopScene.Reload();
                    return;
                }
                _factionTopScene.battleList.ShowView();
                tryAgain?.Invoke();
            });
    }

    FactionBattleStartWindow.Param Versus() => new(_phaseWarData.allyEntryData!.factionId, _phaseWarData.opponentEntryData!.factionId);
}
