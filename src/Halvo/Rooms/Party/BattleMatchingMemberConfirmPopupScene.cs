using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Who fights? The three of the last time, large, before every battle. It only reports; the opener decides what follows.</summary>
public sealed class BattleMatchingMemberConfirmPopupScene : SceneRoot
{
    /// <summary>Where the list of characters lies when it is opened from a main screen: between that and the common bar.</summary>
    public const int BackdropOrder = -32767, ListOrder = 98;

    const double SlideSeconds = 0.15;
    const float GroupHideX = -939;

    /// <summary>Whoever needs longer comes after the others.</summary>
    const float MaxDressing = 3;

    /// <summary>For the screens that lead to battles: they are opened with this one loaded, so that it comes at once.</summary>
    public static readonly List<Type> Prepared = [typeof(BattleMatchingMemberConfirmPopupScene)];

    static readonly int[] tutorialParty = [11001, 23001, 32001];

    [Layout] Canvas rootCanvas = null!;
    [Layout] Canvas footerCanvas = null!;
    [Layout] UiRect groupRoot = null!;

    /// <summary>The three stand in the middle, or further left beside the helpers.</summary>
    [Layout] UiRect charactersRoot = null!;
    [Layout] float charactersRootPositionDefault = 0;
    [Layout] float charactersRootPositionInArena = 0;

    [Layout] RentalOfferPanel rentalCharaRoot = null!;
    [Layout] ShowHideTween header = null!;
    [Layout] Text explanation = null!;
    [Layout] ShowHideTween footer = null!;
    [Layout] BattleMatchingMemberSlot[] slots = [];
    [Layout] ButtonBase okButton = null!;

    BattleMatchingMemberConfirmPopupParam _param = null!;
    List<long> _characterIds = [];
    float _sinceCheck;
    bool _isOffering;

    /// <summary>The party, or nothing if the player goes back.</summary>
    public delegate void OnCloseDelegate(List<long>? characterIds);

    public delegate void OnCloseRentalMatchingDelegate(int rentalId, List<int> rentalCharaIds);

    /// <summary>Hides the opener while something covers the whole screen.</summary>
    public new delegate void SetCanvasEnabled(bool isEnabled);

    public static void Open(
        SceneManager sceneManager, SetCanvasEnabled? setCanvasEnable, MyUserData.CharacterDeckHistoryKey key, OnCloseDelegate onClose,
        int charaSelectBgSortOrder = BackdropOrder, int charaSelectListSortOrder = ListOrder) =>
        Open(sceneManager, setCanvasEnable, key, onClose, null, charaSelectBgSortOrder, charaSelectListSortOrder);

    public static void Open(
        SceneManager sceneManager, SetCanvasEnabled? setCanvasEnable, MyUserData.CharacterDeckHistoryKey key, OnCloseDelegate onClose, OnCloseRentalMatchingDelegate? onCloseMatching,
        int charaSelectBgSortOrder = BackdropOrder, int charaSelectListSortOrder = ListOrder)
    {
        if (!MyUserData.BattleLegalCheck())
        {
            PopupUtil.ShowAlert("出撃不能", "戦闘に出撃できるキャラクターが不足しています").OnClose(() => onClose(null));
            return;
        }
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var param = new BattleMatchingMemberConfirmPopupParam(onClose, onCloseMatching, key, setCanvasEnable, charaSelectBgSortOrder, charaSelectListSortOrder);
        if (key != MyUserData.CharacterDeckHistoryKey.Arena)
        {
            sceneManager.AddScene<BattleMatchingMemberConfirmPopupScene>(wait.Dispose, param);
            return;
        }
        var offer = Services.Get<ArenaService>().RentalCharacterInfo();
        offer.OnCompleted(_ =>
        {
            if (offer.Success) sceneManager.AddScene<BattleMatchingMemberConfirmPopupScene>(wait.Dispose, param with { rentalInfo = offer.Result });
            else
            {
                wait.Dispose();
                onClose(null);
            }
        });
    }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (BattleMatchingMemberConfirmPopupParam)sceneParam;
    }

    public override void StartScene()
    {
        base.StartScene();
        _characterIds = TutorialUtil.GetIsAllBattleCleared()
            ? MyUserData.LoadCharacterHistory(_param.key)
            : [.. MyUserData.Instance!.characters.Where(static character => tutorialParty.Contains(character.characterMasterId)).Select(static character => character.id)];
        _isOffering = _param is { key: MyUserData.CharacterDeckHistoryKey.Arena, rentalInfo: not null } && TutorialUtil.GetIsAllBattleCleared() && rentalCharaRoot.Setup(_param.rentalInfo);
        explanation.Value = PartyRole.Explain(_param.key);
        for (var i = 0; i < slots.Length; i++) slots[i].ShowRole(PartyRole.Of(_param.key, i + 1));
        charactersRoot.X = _isOffering ? charactersRootPositionInArena : charactersRootPositionDefault;
        ShowParty();
        groupRoot.X = GroupHideX;
        foreach (var part in new[] { rentalCharaRoot.showHide, header, footer }) part.HideImmediately();
        StartRoutine(CoShow());
    }

    public override bool TryClose()
    {
        if (!TutorialUtil.GetIsAllBattleCleared()) return false;
        Close(isCanceled: true);
        return true;
    }

    protected override void OnUpdate()
    {
        if (_param is not { key: MyUserData.CharacterDeckHistoryKey.Arena } || (_sinceCheck += Time.Delta) < 1) return;
        _sinceCheck = 0;
        foreach (var slot in slots) slot.UpdateTiredness();
    }

    /// <summary>The three come in together, already dressed.</summary>
    IEnumerator CoShow()
    {
        using (new ShieldObject(ShieldObject.Type.Clear))
            for (var waited = 0f; waited < MaxDressing && slots.Any(static slot => slot.isDressing); waited += Time.Delta) yield return null;
        var show = new Sequence().Append(groupRoot.MoveXTo(0, SlideSeconds).Ease(Ease.InOutCubic)).Join(header.Show()).Join(footer.Show());
        if (_isOffering) show.Append(rentalCharaRoot.showHide.Show());
        show.Shielded().OnComplete(ShowTheWay);
    }

    void ShowParty()
    {
        var canFight = _characterIds.Count == slots.Length;
        for (var i = 0; i < slots.Length; i++)
        {
            slots[i].Object.Active = i < _characterIds.Count;
            if (i < _characterIds.Count && MyUserData.Instance!.GetCharacterFromId(_characterIds[i]) is { } character) canFight &= slots[i].Setup(character);
        }
        okButton.SetInteractable(canFight);
    }

    void ShowTheWay()
    {
        if (!TutorialUtil.GetIsAllBattleCleared())
            guide.SpotlightShow(TutorialManager.TagName.Tutorial2, okButton.Rect, handDirection: TutorialHand.Direction.UpLeft);
    }

    void Close(bool isCanceled)
    {
        if (!isCanceled)
        {
            MyUserData.SaveCharacterHistory(_characterIds, _param.key);
            MyUserData.SaveCharacterHistory(_characterIds, MyUserData.CharacterDeckHistoryKey.LastUse);
        }
        Leave(() => _param.onCloseDelegate(isCanceled ? null : _characterIds));
    }

    void Leave(Action then)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        new Sequence().Append(groupRoot.MoveXTo(GroupHideX, SlideSeconds).Ease(Ease.InOutCubic)).Join(header.Hide()).Join(footer.Hide()).Join(rentalCharaRoot.showHide.Hide())
            .OnEnd(wait.Dispose).OnComplete(() =>
            {
                sceneManager.RemoveScene<BattleMatchingMemberConfirmPopupScene>();
                then();
            });
    }

    [Layout]
    void OnClickOk()
    {
        var isFirst = !TutorialUtil.GetIsAllBattleCleared();
        Close(isCanceled: false);
        if (!isFirst) return;
        guide.SpotlightHide();
        TutorialUtil.Clear(TutorialUtil.StoryMoveEnd);
    }

    [Layout] void OnClickBack() => TryClose();

    [Layout]
    void OnClickChange() => BattleMatchingMemberChangeOverlayScene.Open(sceneManager, _param.key, () => Cover(true), ids =>
    {
        // A party is three.
        if (ids?.Count == slots.Length) _characterIds = ids;
        Cover(false);
        ShowParty();
    }, _param.charaSelectBgSortOrder, _param.charaSelectListSortOrder);

    /// <summary>Behind the curtain the screens change.</summary>
    [Layout]
    void OnClickUseRentalChara()
    {
        var curtain = generalHeader.backButtonTransition;
        curtain.PlayRtoL().OnComplete(() => BattleMatchingRentalCharaOverlayScene.Open(
            sceneManager, _param.key, _param.rentalInfo!,
            () =>
            {
                Cover(true);
                curtain.PlayLtoR();
            },
            (rentalId, wishes) =>
            {
                // The opener is seen again if he cannot go on from here.
                Cover(false);
                sceneManager.RemoveScene<BattleMatchingRentalCharaOverlayScene>();
                MyUserData.SaveRentalHistory(wishes);
                Leave(() => _param.onCloseRentalMatchingDelegate?.Invoke(rentalId, wishes));
            },
            () =>
            {
                Cover(false);
                ShowParty();
                curtain.PlayLtoR();
            },
            _param.charaSelectBgSortOrder, _param.charaSelectListSortOrder, _param.charaSelectListSortOrder + 1));
    }

    [Layout] void OnClickChangeCharaTopScene() => sceneManager.ChangeScene<CharaTopScene>(new CharaTopScene.Param());

    void Cover(bool isCovered)
    {
        rootCanvas.Enabled = footerCanvas.Enabled = !isCovered;
        foreach (var slot in slots) slot.ShowAvatar(!isCovered);
        _param.setCanvasEnable?.Invoke(!isCovered);
    }
}

/// <param name="key">What the party is for: it remembers one for each kind of battle.</param>
public sealed record BattleMatchingMemberConfirmPopupParam(
    BattleMatchingMemberConfirmPopupScene.OnCloseDelegate onCloseDelegate, BattleMatchingMemberConfirmPopupScene.OnCloseRentalMatchingDelegate? onCloseRentalMatchingDelegate,
    MyUserData.CharacterDeckHistoryKey key, BattleMatchingMemberConfirmPopupScene.SetCanvasEnabled? setCanvasEnable, int charaSelectBgSortOrder, int charaSelectListSortOrder)
{
    /// <summary>Who can be borrowed in the arena.</summary>
    public ArenaRentalCharacterInfoResponse? rentalInfo { get; init; }
}
