using System.Collections.Generic;
using Ardun.Practices.ServiceLocation;
using Halvo.Models.Data;

namespace Halvo;

public static class PlainResult
{
    public static GeneralPopup Show(Battle.ResultType result, IEnumerable<string> lines) => ServiceLocator.Current.GetInstance<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
        .SetTitle(result switch { Battle.ResultType.Win => "勝利", Battle.ResultType.Lose => "敗北", _ => "引き分け" })
        .SetMessage(string.Join('\n', lines)).SetButtonSetting(GeneralPopupButtonSetting.OnlyOk).Open();
}
