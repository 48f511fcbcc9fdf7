using System.Collections;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class TopScene
{
    const string AgreementType = "top_android";

    /// <summary>From the sign-up until the terms are accepted a setting marks the account as unfinished.</summary>
    void OpenConfirmAgreementWindow()
    {
        Preferences.Set(PlayerPrefsKey.TERMS_OF_SERVICE_NOT_ACCEPTED, 1);
        Preferences.Save();
        gpgsRoot.Active = false;
        confirmWindowBg.Active = true;
        titleAnimation.ShowControls(false);
        confirmAgreementWindow.Open();
    }

    [Layout] void OnClickOpenShowAgreementWindow() => StartRoutine(OpenTerms());

    /// <summary>The text comes with the master data, which may still be on its way.</summary>
    IEnumerator OpenTerms()
    {
        using (new ShieldObject(ShieldObject.Type.Network)) yield return bootManager.WaitForMasterData();
        if (AgreementData.GetAgreement(AgreementType) is not { } terms)
        {
            PopupUtil.ShowAlert("エラー", "利用規約を読み込めませんでした。\nしばらく待ってリトライしてください。");
            yield break;
        }
        confirmAgreementWindow.Close();
        agreementText.Value = terms.content;
        showAgreementWindow.Open(ShowTerms);
    }

    /// <summary>The text has no place to be scrolled to as long as its window is folded.</summary>
    void ShowTerms()
    {
        agreementScrollRect.Object.Active = true;
        Layout.Now(agreementText.Rect);
        agreementScrollRect.VerticalPosition = 1;
    }

    [Layout]
    void OnClickCloseShowAgreementWindow()
    {
        showAgreementWindow.Close();
        agreementScrollRect.Object.Active = false;
        confirmAgreementWindow.Open();
    }

    [Layout] void OnClickConfirmAgreementButton() => StartRoutine(AcceptTerms());

    IEnumerator AcceptTerms()
    {
        confirmAgreementWindow.Close();
        using (new ShieldObject(ShieldObject.Type.Network))
        {
            var call = Users.AcceptTermsOfService();
            yield return call;
            if (!call.Success)
            {
                confirmAgreementWindow.Open();
                yield break;
            }
        }
        Preferences.Delete(PlayerPrefsKey.TERMS_OF_SERVICE_NOT_ACCEPTED);
        Preferences.Save();
        HideTerms();
        bootManager.InvokeCheckLogin();
        OnClickStartButton();
    }

    /// <summary>Declined: the title begins anew. The next tap asks again.</summary>
    [Layout]
    void OnClickCloseConfirmAgreementWindow()
    {
        confirmAgreementWindow.Close();
        HideTerms();
        titleAnimation.Play("");
    }

    void HideTerms()
    {
        confirmWindowBg.Active = false;
        titleAnimation.ShowControls(true);
        ShowGpgsButton();
    }
}
