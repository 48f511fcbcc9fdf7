namespace Halvo;

public static class ApplicationUpdateAlert
{
    extension(PopupUtil)
    {
        public static GeneralPopup ShowAlertForApplicationUpdate(bool mustUpdate, PopupUtil.OnCloseConfirm? onClose)
        {
            if (mustUpdate) return ApplicationUpdatePopup.Open(onClose);
            return PopupUtil.ShowAlert(Const.PopupTagErrorUpdate, "お知らせ", $"新しいバージョンの{Const.ProductTitle}が公開されています。\n{Const.storeName}で更新できます。")
                .OnClose(() => onClose?.Invoke(true));
        }
    }
}
