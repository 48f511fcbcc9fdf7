using System.Collections.Generic;
using System.Globalization;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Characters that the arena lends. The player wishes for three, in his order; who comes is up to the arena.</summary>
public sealed class BattleMatchingRentalCharaOverlayScene : SceneRoot
{
    readonly List<ArenaRentalCharacterInfoData> _wishList = [];

    [Layout] LoopingBackground background = null!;
    [Layout] Canvas uiCanvas = null!;
    [Layout] Canvas overCanvas = null!;
    [Layout] Canvas barCanvas = null!;
    [Layout] BattleMatchingRentalChara[] charas = [];
    [Layout] ButtonBase backButton = null!;
    [Layout] DeckDisplay deckDisplay = null!;
    [Layout] SceneObject confirmRoot = null!;
    [Layout] ShowHideTween confirm = null!;
    [Layout] Text schedule = null!;
    [Layout] RentalWishPlate[] wishPlates = [];

    /// <summary>Where the deck lies when it belongs to the first or the last cards: never over its own.</summary>
    [Layout] float deckRightX = 0;
    [Layout] float deckLeftX = 0;

    BattleMatchingRentalCharaOverlayParam _param = null!;
    bool _isStartScene;

    public delegate void OnOpenDelegate();

    public delegate void OnMatchingDelegate(int rentalId, List<int> rentalCharaIds);

    public delegate void OnCloseDelegate();

    public static void Open(
        SceneManager sceneManager, MyUserData.CharacterDeckHistoryKey key, ArenaRentalCharacterInfoResponse rentalInfo, OnOpenDelegate? onOpen, OnMatchingDelegate onMatching, OnCloseDelegate onClose,
        int backgroundSortOrder, int uiSortOrder, int overSortOrder)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<BattleMatchingRentalCharaOverlayScene>(() =>
        {
            onOpen?.Invoke();
            wait.Dispose();
        }, new BattleMatchingRentalCharaOverlayParam(key, rentalInfo, onMatching, onClose, backgroundSortOrder, uiSortOrder, overSortOrder));
    }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (BattleMatchingRentalCharaOverlayParam)sceneParam;
        background.SetSortingOrder(_param.backgroundSortOrder);
        uiCanvas.Order = _param.uiSortOrder;
        overCanvas.Order = barCanvas.Order = _param.overSortOrder;
        _wishList.Clear();
        _isStartScene = false;
        deckDisplay.Hide();
        confirm.HideImmediately();
        confirmRoot.Active = false;
        schedule.Value = _param.rentalInfo.endAt.ToString("M月d日 HH:mmまで", CultureInfo.InvariantCulture);
    }

    public override void InitAsync(System.Action onComplete)
    {
        var offered = _param.rentalInfo.rentalCharacterInfoList;
        for (var i = 0; i < charas.Length; i++) charas[i].Setup(DeckDetail, Wish, offered[i], _param.uiSortOrder, _param.overSortOrder);
        ShowWishes();
        var history = MyUserData.LoadRentalHistory();
        if (history.Count >= Party.Characters)
            foreach (var id in history)
                if (offered.Find(chara => chara.rentalCharacterMasterId == id) is { } known) Wish(known);
        base.InitAsync(onComplete);
    }

    public override void StartScene()
    {
        base.StartScene();
        _isStartScene = true;
    }

    public override bool TryClose()
    {
        Close();
        return true;
    }

    /// <summary>Wishes for somebody, or takes it back.</summary>
    public void Wish(ArenaRentalCharacterInfoData rentalChara)
    {
        if (!_wishList.Remove(rentalChara)) _wishList.Add(rentalChara);
        ShowWishes();
        if (_wishList.Count == Party.Characters) Ask();
    }

    void DeckDetail(ArenaRentalCharacterInfoData rentalChara)
    {
        if (deckDisplay.displayedDeckChara == rentalChara)
        {
            OnClickCloseDeckDetail();
            return;
        }
        foreach (var card in charas) card.SetupDetailButton(card.rentalChara == rentalChara);
        deckDisplay.Rect.X = System.Array.FindIndex(charas, card => card.rentalChara == rentalChara) < charas.Length / 2 ? deckRightX : deckLeftX;
        deckDisplay.Show(rentalChara);
    }

    void ShowWishes()
    {
        foreach (var card in charas)
        {
            var place = _wishList.IndexOf(card.rentalChara);
            var rank = System.Math.Min(place >= 0 ? place + 1 : _wishList.Count + 1, Party.Characters);
            card.SetupWishButton(place >= 0, $"第{rank}希望");
        }
        for (var i = 0; i < wishPlates.Length; i++) wishPlates[i].Show(i + 1, i < _wishList.Count ? _wishList[i] : null);
    }

    /// <summary>Three are wished for: are they right?</summary>
    void Ask()
    {
        OnClickCloseDeckDetail();
        confirmRoot.Active = true;
        foreach (var card in charas)
        {
            card.ButtonSetInteractable(false);
            card.SetSelected(_wishList.IndexOf(card.rentalChara));
        }
        backButton.SetInteractable(false);
        if (!_isStartScene)
        {
            confirm.ShowImmediately();
            return;
        }
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        confirm.Show().OnEnd(wait.Dispose);
    }

    [Layout] void OnClickWishListOk() => _param.onMatchingDelegate(_param.rentalInfo.rentalMasterId, _wishList.ConvertAll(static chara => chara.rentalCharacterMasterId));

    /// <summary>Only the third wish is open again.</summary>
    [Layout]
    void OnClickWishListCancel()
    {
        foreach (var card in charas)
        {
            card.ButtonSetInteractable(true);
            card.SetSelected(null);
        }
        backButton.SetInteractable(true);
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        confirm.Hide().OnEnd(wait.Dispose).OnComplete(() =>
        {
            confirmRoot.Active = false;
            _wishList.RemoveRange(Party.Characters - 1, _wishList.Count - Party.Characters + 1);
            ShowWishes();
        });
    }

    [Layout]
    void OnClickCloseDeckDetail()
    {
        deckDisplay.Hide();
        foreach (var card in charas) card.SetupDetailButton(false);
    }

    [Layout] void OnClickBack() => Close();

    /// <summary>Behind the curtain; whoever opened this one draws it again.</summary>
    void Close() => generalHeader.backButtonTransition.PlayRtoL().OnComplete(() =>
    {
        sceneManager.RemoveScene<BattleMatchingRentalCharaOverlayScene>();
        _param.onCloseDelegate();
    });
}

public sealed record BattleMatchingRentalCharaOverlayParam(
    MyUserData.CharacterDeckHistoryKey key, ArenaRentalCharacterInfoResponse rentalInfo, BattleMatchingRentalCharaOverlayScene.OnMatchingDelegate onMatchingDelegate,
    BattleMatchingRentalCharaOverlayScene.OnCloseDelegate onCloseDelegate, int backgroundSortOrder, int uiSortOrder, int overSortOrder);
