using System;
using Engine;

namespace Halvo;

/// <summary>Leads to those who show the game live, and to one's own show.</summary>
public sealed class MirrativLinkPopupScene : SceneRoot
{
    [Layout] PopupCommonEffect popupEffect = null!;

    public static void Open(SceneManager sceneManager)
    {
        var shield = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<MirrativLinkPopupScene>(shield.Dispose);
    }

    public override void StartScene()
    {
        base.StartScene();
        var shield = new ShieldObject(ShieldObject.Type.Clear);
        popupEffect.Open().OnEnd(shield.Dispose);
    }

    public override bool TryClose()
    {
        OnClickClose();
        return true;
    }

    [Layout]
    public void OnClickMirrativViewing() => HalvoSceneChanger.Instance.OpenURL(Const.MirrativViewingUrl);

    [Layout]
    public void OnClickMirrativBroadcasting() => HalvoSceneChanger.Instance.OpenURL(Const.MirrativBroadcastingUrl + Uri.EscapeDataString(Const.ProductTitle + "配信"));

    [Layout]
    public void OnClickClose()
    {
        if (!popupEffect.isOpen) return;
        var shield = new ShieldObject(ShieldObject.Type.Clear);
        popupEffect.Close().OnEnd(() =>
        {
            sceneManager.RemoveScene<MirrativLinkPopupScene>();
            shield.Dispose();
        });
    }
}
