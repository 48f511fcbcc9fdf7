namespace Halvo;

public static class ApplicationUpdatePopup
{
    public static GeneralPopup Open(PopupUtil.OnCloseConfirm? onClose) =>
        PopupUtil.ShowAlert("お知らせ", "新しいバージョンに更新してください。").OnClose(() => onClose?.Invoke(true));
}
