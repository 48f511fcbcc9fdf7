using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Changes a copy of the present box's choice, and hands it over after OK.</summary>
public sealed class PresentBoxSortFilterPopupScene : SceneRoot
{
    [Layout] PopupController popupController = null!;
    [Layout] PresentBoxSortController sortController = null!;
    [Layout] List<PresentBoxFilterButton> filterButtonList = [];
    [Layout] CheckBox allButton = null!;

    PresentBoxSortFilterPopupSceneParam? param;
    PresentBoxSortFilterData sortFilterData = new();
    bool isClosing;

    public static void Open(SceneManager sceneManager, PresentBoxSortFilterPopupSceneParam param)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<PresentBoxSortFilterPopupScene>(wait.Dispose, param);
    }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = (PresentBoxSortFilterPopupSceneParam)sceneParam;
        sortFilterData = param.sortFilterData.Clone();
    }

    public override void StartScene()
    {
        base.StartScene();
        isClosing = false;
        UpdateByCurrentData();
        popupController.OpenPopup();
    }

    public override bool TryClose()
    {
        Close(isOk: false);
        return true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var button in filterButtonList)
        {
            // The box's own switch must listen first.
            button.EnsureCreated();
            button.onClick.Add(() => OnClickFilterCheckBox(button));
        }
        allButton.EnsureCreated();
        allButton.onClick.Add(OnClickSelectAll);
    }

    [Layout] void OnClickOkButton() => Close(isOk: true);

    [Layout] void OnClickCancelButton() => Close(isOk: false);

    void OnClickFilterCheckBox(PresentBoxFilterButton button)
    {
        sortFilterData.UpdateFilter(button.category, button.isChecked);
        UpdateSelectAllButton();
    }

    void OnClickSelectAll()
    {
        sortFilterData.Reset();
        UpdateByCurrentData();
    }

    void OnChangeSort(object sortType, Sort.OrderType sortOrder) => sortFilterData.UpdateSort((Gift.SortType)sortType, sortOrder);

    void UpdateByCurrentData()
    {
        sortController.Initialize(sortFilterData.sortType, sortFilterData.sortOrder, OnChangeSort);
        foreach (var button in filterButtonList) button.isChecked = sortFilterData.IsFiltered(button.category);
        UpdateSelectAllButton();
    }

    void UpdateSelectAllButton() => allButton.isChecked = filterButtonList.TrueForAll(button => sortFilterData.IsFiltered(button.category));

    void Close(bool isOk)
    {
        if (isClosing) return;
        isClosing = true;
        popupController.ClosePopup(() =>
        {
            var closed = param;
            param = null;
            sceneManager.RemoveScene<PresentBoxSortFilterPopupScene>();
            if (isOk) closed?.onChange?.Invoke(sortFilterData);
            closed?.onClose?.Invoke();
        });
    }
}

public sealed record PresentBoxSortFilterPopupSceneParam(PresentBoxSortFilterData sortFilterData, Action<PresentBoxSortFilterData>? onChange, Action? onClose);
