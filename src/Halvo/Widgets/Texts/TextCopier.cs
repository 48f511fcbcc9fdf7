using Ardun.Plugins;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>Behind a button that copies the text beside it.</summary>
public sealed class TextCopier : Component
{
    [Layout] Text? copiedText = null;

    [Layout]
    public void OnClickCopyButton()
    {
        UniPasteBoard.setClipBoardString(copiedText!.Value);
        ServiceLocator.Current.GetInstance<GeneralPopupManager>()
            .Create(GeneralPopupManager.PopupDesign.Circle)
            .SetMessage("クリップボードにコピーしました。")
            .SetButtonSetting(GeneralPopupButtonSetting.OnlyOk)
            .Open();
    }
}
