using System.Collections;
using System.Collections.Generic;
using System.Numerics;
using Ardun.Practices.ServiceLocation;

namespace Halvo;

/// <summary>Asks for one of up to four things.</summary>
sealed class PlainChoice(string title, IEnumerable<string> names)
{
    /// <summary>-1 if none was chosen.</summary>
    public int Index { get; private set; } = -1;

    public IEnumerator Wait()
    {
        var isClosed = false;
        var popup = ServiceLocator.Current.GetInstance<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle(title).SetButtonSetting(GeneralPopupButtonSetting.OnlyTopRightClose).SetSize(new Vector2(806, 320))
            .SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<GeneralPopupContentFourChoice>(), new GeneralPopupContentFourChoiceParam(0, names));
        popup.OnClose(() =>
        {
            Index = (popup.GetCustomContent() as GeneralPopupContentFourChoice)?.chosenIndex - 1 ?? -1;
            isClosed = true;
        });
        popup.Open();
        while (!isClosed) yield return null;
    }
}
