using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The texts that hold for what is paid for.</summary>
public sealed class ShopTermsSelectPopup : PopupCustomContentBase<GeneralPopup>
{
    [Layout] List<GenericButton> buttons = [];

    List<AgreementData> documents = [];

    static GeneralPopup Create(Vector2 size) => Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
        .SetSize(size).SetButtonSetting(GeneralPopupButtonSetting.OnlyTopRightClose);

    public static GeneralPopup Open() => Create(new Vector2(724, 365)).SetTitle("各種規約")
        .SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<ShopTermsSelectPopup>(), new object()).Open();

    public override void InitWithParam(object popupParam)
    {
        documents = [.. AgreementData.GetAgreements("shop", "shop_android").Take(buttons.Count)];
        foreach (var (i, button) in buttons.Index())
        {
            button.Object.Active = i < documents.Count;
            if (i < documents.Count) button.text = documents[i].title;
        }
    }

    [Layout]
    void OnClickSelectButton(int index)
    {
        popup.Hide();
        Create(new Vector2(922, 350)).SetTitle(documents[index].title).SetMessage(documents[index].content).UseMessageScroll().OnClose(() => popup.Show()).Open();
    }
}
