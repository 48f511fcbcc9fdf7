using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Who fights? The three of the last time, large, before every battle. It only reports; the opener decides what follows.</summary>
public sealed class BattleMatchingMemberConfirmPopupScene : SceneRoot
{
    const double SlideSeconds = 0.15;
    const float GroupHideX = -939;

    static readonly int[] tutorialParty = [11001, 23001, 32001];

    [Layout] Canvas rootCanvas = null!;
    [Layout] Canvas footerCanvas = null!;
    [Layout] UiRect groupRoot = null!;
    [Layout] ShowHideTween footer = null!;
    [Layout] BattleMatchingMemberSlot[] slots = [];
    [Layout] ButtonBase okButton = null!;

    BattleMatchingMemberConfirmPopupParam _param = null!;
    List<long> _characterIds = [];
    float _sinceCheck;

    /// <summary>The party, or nothing if the player goes back.</summary>
    public delegate void OnCloseDelegate(List<long>? characterIds);

    public delegate void OnCloseRentalMatchingDelegate(int rentalId, List<int> rentalCharaIds);

    /// <summary>Hides the opener while something covers the whole screen.</summary>
    public delegate void SetCanvasEnabled(bool isEnabled);

    public static void Open(
        SceneManager sceneManager, SetCanvasEnabled? setCanvasEnable, MyUserData.CharacterDeckHistoryKey key, OnCloseDelegate onClose, int charaSelectBgSortOrder, int charaSelectListSortOrder) =>
        Open(sceneManager, setCanvasEnable, key, onClose, null, charaSelectBgSortOrder, charaSelectListSortOrder);

    public static void Open(
        SceneManager sceneManager, SetCanvasEnabled? setCanvasEnable, MyUserData.CharacterDeckHistoryKey key, OnCloseDelegate onClose, OnCloseRentalMatchingDelegate? onCloseMatching,
        int charaSelectBgSortOrder, int charaSelectListSortOrder)
    {
        if (!MyUserData.BattleLegalCheck())
        {
            PopupUtil.ShowAlert("出撃不能", "戦闘に出撃できるキャラクターが不足しています").OnClose(() => onClose(null));
            return;
        }
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<BattleMatchingMemberConfirmPopupScene>(
            wait.Dispose, new BattleMatchingMemberConfirmPopupParam(onClose, onCloseMatching, key, setCanvasEnable, charaSelectBgSortOrder, charaSelectListSortOrder));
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
        ShowParty();
        groupRoot.X = GroupHideX;
        footer.HideImmediately();
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        new Sequence().Append(groupRoot.MoveXTo(0, SlideSeconds).Ease(Ease.InOutCubic)).Join(footer.Show()).OnEnd(wait.Dispose).OnComplete(ShowTheWay);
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
            BaseScene.instance?.tutorialManager.SpotlightShow(TutorialManager.TagName.Tutorial2, okButton.Rect, handDirection: TutorialHand.Direction.UpLeft);
    }

    void Close(bool isCanceled)
    {
        if (!isCanceled)
        {
            MyUserData.SaveCharacterHistory(_characterIds, _param.key);
            MyUserData.SaveCharacterHistory(_characterIds, MyUserData.CharacterDeckHistoryKey.LastUse);
        }
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        new Sequence().Append(groupRoot.MoveXTo(GroupHideX, SlideSeconds).Ease(Ease.InOutCubic)).Join(footer.Hide()).OnEnd(wait.Dispose).OnComplete(() =>
        {
            sceneManager.RemoveScene<BattleMatchingMemberConfirmPopupScene>();
            _param.onCloseDelegate(isCanceled ? null : _characterIds);
        });
    }

    [Layout]
    void OnClickOk()
    {
        var isFirst = !TutorialUtil.GetIsAllBattleCleared();
        Close(isCanceled: false);
        if (!isFirst) return;
        BaseScene.instance?.tutorialManager.SpotlightHide();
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
    MyUserData.CharacterDeckHistoryKey key, BattleMatchingMemberConfirmPopupScene.SetCanvasEnabled? setCanvasEnable, int charaSelectBgSortOrder, int charaSelectListSortOrder);
