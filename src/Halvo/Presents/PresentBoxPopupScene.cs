using System;
using System.Collections.Generic;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>What waits for the player, page by page. It stays loaded with the home, which opens it in place.</summary>
public sealed class PresentBoxPopupScene : SceneRoot, ILinkTarget
{
    [Layout] PopupController popupController = null!;
    [Layout] PopupCommonEffect popupEffect = null!;
    [Layout] SceneObject closeButton = null!;
    [Layout] PresentBoxList list = null!;
    [Layout] Text noPresentLabel = null!;
    [Layout] GenericButton allReceiveButton = null!;

    /// <summary>Highlighted while a filter is on.</summary>
    [Layout] GenericButton sortButton = null!;

    [Layout] Text pageLabel = null!;
    [Layout] ButtonBase prevPageButton = null!;
    [Layout] ButtonBase nextPageButton = null!;

    PresentBoxSortFilterData sortFilterData = new();
    List<UserGiftData> userGifts = [];
    Action<int>? onPrevClose;
    int totalGiftAmount;
    int havingGiftAmount;
    int currentPage;
    int totalPage;
    bool isOpen;

    public override bool isIgnoredBackButtonTarget => !isOpen;

    static UserGiftService Service => Services.Get<UserGiftService>();

    /// <param name="onPrevClose">Told how many presents are left, when the box begins to close; below 0 if the server has not said it.</param>
    public void OpenPopup(Action<int>? onPrevClose)
    {
        this.onPrevClose = onPrevClose;
        isOpen = true;
        totalGiftAmount = -1;
        list.scrollRect.Vertical = false;
        UpdatePageData(new PagerData());
        UpdateList([]);
        noPresentLabel.Object.Active = false;
        popupController.OpenPopup(OnOpen);
    }

    public override bool TryClose()
    {
        OnClickCloseButton();
        return true;
    }

    /// <summary>The home has a button for it, with its counter.</summary>
    public static object ReadLink(string? text, object? from)
    {
        if (Managers.Get<SceneManager>().GetActiveScene<MyPageTopScene>() is not { } home)
            throw new HalvoSceneChangeException("プレゼントはマイページで受け取れます。", "プレゼント");
        home.OnClickPresentButton();
        throw new OperationCanceledException();
    }

    protected override void Format()
    {
        popupEffect.Hide();
        list.ClearData();
        (isOpen, onPrevClose) = (false, null);
        base.Format();
    }

    void OnOpen()
    {
        sortButton.SetHighlighted(sortFilterData.IsFiltered());
        Fetch(0, () => { });
    }

    void GetList(int page) => Fetch(page, CheckNoPresent);

    void Fetch(int page, Action onSuccess) => Service.List(page, sortFilterData.sortOrder, sortFilterData.sortType, sortFilterData.filters, ct).OnCompleted(call =>
    {
        list.scrollRect.Vertical = true;
        if (!call.Success)
        {
            // A page that is there already stays.
            noPresentLabel.Object.Active = userGifts.Count == 0;
            noPresentLabel.Value = "プレゼントを読み込めませんでした。\nいちど閉じて、もう一度ひらいてみてください。";
            return;
        }
        totalGiftAmount = call.Result.userGiftAmount;
        UpdatePageData(call.Result.pager);
        UpdateList(call.Result.userGifts);
        onSuccess();
    });

    void CheckNoPresent()
    {
        if (havingGiftAmount > 0) return;
        Notice().SetSize(new Vector2(806, 300)).SetTitle("受取完了").SetMessage("現在届いている\nプレゼントはありません。").OnClose(OnClickCloseButton).Open();
    }

    void UpdatePageData(PagerData pager)
    {
        (havingGiftAmount, totalPage, currentPage) = (pager.totalEntries, pager.lastPage, pager.currentPage);
        prevPageButton.SetInteractable(currentPage > 1);
        nextPageButton.SetInteractable(currentPage < totalPage);
        pageLabel.Value = totalPage > 0 ? $"{currentPage}/{totalPage}" : "";
    }

    void UpdateList(List<UserGiftData> gifts)
    {
        userGifts = gifts;
        list.ClearData();
        list.Append(gifts.ConvertAll(gift => list.CreateRow(gift, OnClickReceiveButton)));
        list.scrollRect.VerticalPosition = 1;
        allReceiveButton.SetInteractable(gifts.Count > 0);
        noPresentLabel.Object.Active = gifts.Count == 0;
        noPresentLabel.Value = havingGiftAmount < 1 ? "届いているプレゼントはありません。" : "フィルタの条件にあてはまるプレゼントがありません。";
    }

    [Layout]
    void OnClickPrevPageButton()
    {
        if (currentPage > 1) GetList(currentPage - 1);
    }

    [Layout]
    void OnClickNextPageButton()
    {
        if (currentPage < totalPage) GetList(currentPage + 1);
    }

    [Layout]
    void OnClickSortFilterButton()
    {
        closeButton.Active = false;
        PresentBoxSortFilterPopupScene.Open(sceneManager, new PresentBoxSortFilterPopupSceneParam(sortFilterData, OnChangeSortFilter, () => closeButton.Active = true));
    }

    void OnChangeSortFilter(PresentBoxSortFilterData changed)
    {
        sortFilterData = changed;
        sortButton.SetHighlighted(changed.IsFiltered());
        GetList(1);
    }

    [Layout]
    void OnClickCloseButton()
    {
        if (!isOpen) return;
        isOpen = false;
        var opener = onPrevClose;
        onPrevClose = null;
        opener?.Invoke(totalGiftAmount);
        popupController.ClosePopup(list.ClearData);
    }

    GeneralPopup Notice() => generalPopupManager.Create(GeneralPopupManager.PopupDesign.Circle).SetButtonSetting(GeneralPopupButtonSetting.OnlyOk);

    void OnClickReceiveButton(UserGiftData gift) => ReceiveGifts([gift]);

    [Layout] void OnClickAllReceiveButton() => ReceiveGifts(userGifts);

    void ReceiveGifts(List<UserGiftData> targets) =>
        Service.Receive(currentPage, sortFilterData.sortOrder, sortFilterData.sortType, sortFilterData.filters, targets.ConvertAll(gift => gift.id), ct).OnCompleted(call =>
        {
            if (!call.Success) return;
            var answer = call.Result;
            totalGiftAmount = answer.userGiftAmount;
            generalHeader.SetupCoinAndStone();
            var param = new PresentBoxReceivePopupParam(targets, answer.receivedUserGiftIds, answer.warnTypes);
            if (param.receivedUserGifts.Count == 0) Tell<PresentBoxReceiveFailurePopup>(param).OnClose(Refresh).Open();
            else
            {
                BaseScene.PlaySe("se_box_up");
                Tell<PresentBoxReceiveSuccessPopup>(param).OnClose(() =>
                {
                    if (!answer.warnTypes.Contains(Product.WarnType.SkillCardOverflow)) Refresh();
                    else Tell<PresentBoxReceiveStarPiecePopup>(new PresentBoxReceiveStarPiecePopup.Param(answer.acquiredSkillCards)).OnClose(Refresh).Open();
                }).Open();
            }
        });

    void Refresh() => GetList(currentPage);

    GeneralPopup Tell<T>(object param) where T : PopupCustomContentBase<GeneralPopup> => Notice().SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<T>(), param);
}
