using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Asks once more before good gear is burnt.</summary>
public sealed class EquipItemEnhanceConfirmPopupWindow : PopupSceneRoot
{
    [Layout] Text _leveledConfirmText = null!;
    [Layout] SceneObject _visualEquipAlert = null!;

    Param _param = null!;
    bool isOk;

    /// <summary>False when there is nothing to ask.</summary>
    public static bool Open(SceneManager sceneManager, IReadOnlyList<UserBattleItemData> userBattleItems, Action? onOk)
    {
        var reasons = ValuableGear.Find(userBattleItems);
        if (reasons.isAny) Open<EquipItemEnhanceConfirmPopupWindow>(sceneManager, new Param(reasons, onOk));
        return reasons.isAny;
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

    protected override void Show()
    {
        _leveledConfirmText.Value = _param.reasons.ToString();
        _visualEquipAlert.Active = _param.reasons.isLastLook;
    }

    protected override void OnClosed()
    {
        sceneManager.RemoveScene<EquipItemEnhanceConfirmPopupWindow>();
        if (isOk) _param.onOk?.Invoke();
    }

    public sealed record Param(ValuableGear reasons, Action? onOk);
}
