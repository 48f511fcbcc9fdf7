using System;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>Opens a closed room, or enters one.</summary>
public sealed class FactionTopPasscodeMenuPopup : PopupCustomContentBase<GeneralPopup>
{
    Param _param = null!;

    public static void Open(Action onClickCreateRoom, Action onClickJoinRoom) => Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
        .SetTitle("パスコード")
        .SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<FactionTopPasscodeMenuPopup>(), new Param(onClickCreateRoom, onClickJoinRoom))
        .SetSize(new(720, 256)).SetButtonSetting(GeneralPopupButtonSetting.OnlyTopRightClose).Open();

    public override void InitWithParam(object popupParam) => _param = (Param)popupParam;

    [Layout] void OnClickCreateRoom() => popup.OnClose(_param.onClickCreateRoom).Close();

    [Layout] void OnClickJoinRoom() => popup.OnClose(_param.onClickJoinRoom).Close();

    sealed record Param(Action onClickCreateRoom, Action onClickJoinRoom);
}
