/*
 * Holds back an enhancement that would consume valuable gear until the player agrees. Open
 * searches the chosen pieces and shows the popup only if something valuable is among them. Its
 * answer tells the caller who goes on: after true the callback carries the work, after false the
 * caller must do it itself. OK merely marks the answer and closes; OnClosed acts on it.
 */
using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Asks once more before good gear is burnt.</summary>
public sealed class EquipItemEnhanceConfirmPopupWindow : PopupSceneRoot
{
    [Layout] ValuableGearView valuable = null!;

    Param _param = null!;
    bool isOk;

    /// <summary>False when there is nothing to ask.</summary>
    public static bool Open(SceneManager sceneManager, IReadOnlyList<UserBattleItemData> userBattleItems, Action? onOk)
    {
        var isAny = ValuableGear.Find(userBattleItems).isAny;
        // The list is copied, so a later change of the selection does not reach the open popup.
        if (isAny) Open<EquipItemEnhanceConfirmPopupWindow>(sceneManager, new Param([.. userBattleItems], onOk));
        return isAny;
    }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (Param)sceneParam;
        isOk = false;
    }

    [Layout]
    public void OnClickOk()
    {
        isOk = true;
        Close();
    }

    protected override void Show() => valuable.Setup(_param.userBattleItems);

    protected override void OnClosed()
    {
        sceneManager.RemoveScene<EquipItemEnhanceConfirmPopupWindow>();
        // Closing without OK leaves isOk false, and the callback is dropped. The popup is removed
        // first, so what the callback opens does not meet it.
        if (isOk) _param.onOk?.Invoke();
    }

    public sealed record Param(IReadOnlyList<UserBattleItemData> userBattleItems, Action? onOk);
}
