using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Taking presents out, and telling what became of them.</summary>
public sealed partial class PresentBoxPopupScene
{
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
