using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Three out of all: taps choose in the order of the fight, and the third closes the list.</summary>
public sealed class BattleMatchingMemberChangeOverlayScene : SceneRoot
{
    readonly List<BattleMatchingMemberListData> _characterDatas = [];

    [Layout] LoopingBackground background = null!;
    [Layout] Canvas listCanvas = null!;
    [Layout] BattleMatchingMemberList matchingMemberList = null!;

    BattleMatchingMemberChangeOverlayParam _param = null!;

    public delegate void OnOpenDelegate();

    /// <summary>The choice in its order, or nothing.</summary>
    public delegate void OnCloseDelegate(List<long>? characterIds);

    public List<int> pickedJobs { get; private set; } = [];

    public MyUserData.CharacterDeckHistoryKey key => _param.key;

    public static void Open(SceneManager sceneManager, MyUserData.CharacterDeckHistoryKey key, OnOpenDelegate? onOpen, OnCloseDelegate onClose, int backgroundSortOrder, int listSortOrder)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<BattleMatchingMemberChangeOverlayScene>(() =>
        {
            onOpen?.Invoke();
            wait.Dispose();
        }, new BattleMatchingMemberChangeOverlayParam(key, onClose, backgroundSortOrder, listSortOrder));
    }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (BattleMatchingMemberChangeOverlayParam)sceneParam;
        background.SetSortingOrder(_param.backgroundSortOrder);
        listCanvas.Order = _param.listSortOrder;
        _characterDatas.Clear();
        pickedJobs = [];
    }

    public override void StartScene()
    {
        base.StartScene();
        matchingMemberList.Setup();
    }

    public void PickItem(BattleMatchingMemberListItem item)
    {
        var picked = item.data!;
        if (picked.pickIndex == 0)
        {
            _characterDatas.Add(picked);
            picked.pickIndex = _characterDatas.Count;
            ChosenVoice.Play(picked.chara.characterMaster!.npcId);
            if (_characterDatas.Count == Party.Characters)
            {
                Close(isCanceled: false);
                return;
            }
        }
        else
        {
            _characterDatas.Remove(picked);
            picked.pickIndex = 0;
            for (var i = 0; i < _characterDatas.Count; i++) _characterDatas[i].pickIndex = i + 1;
        }
        item.PlayPick(picked.pickIndex > 0);
        pickedJobs = _characterDatas.ConvertAll(static data => data.chara.characterMaster!.jobId);
        foreach (var row in matchingMemberList.displayedItems) row.OnDidUpdateData();
    }

    public override bool TryClose()
    {
        Close(isCanceled: true);
        return true;
    }

    [Layout] void OnClickBack() => Close(isCanceled: true);

    void Close(bool isCanceled)
    {
        var picked = isCanceled ? null : _characterDatas.ConvertAll(static data => data.chara.id);
        sceneManager.RemoveScene<BattleMatchingMemberChangeOverlayScene>();
        _param.onCloseDelegate(picked);
    }
}

public sealed record BattleMatchingMemberChangeOverlayParam(
    MyUserData.CharacterDeckHistoryKey key, BattleMatchingMemberChangeOverlayScene.OnCloseDelegate onCloseDelegate, int backgroundSortOrder, int listSortOrder);
