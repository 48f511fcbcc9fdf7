using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class EquipItemSortFilterPopupScene : SortFilterPopupBaseScene<EquipItemFilterAndSortData>
{
    [Layout] EquipItemSortController _equipItemSortController = null!;
    [Layout] EquipItemFilterController _equipItemFilterController = null!;

    EquipItemSortFilterPopupSceneParam _param = null!;

    public static void Open(SceneManager sceneManager, EquipItemSortFilterPopupSceneParam param)
    {
        var loading = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<EquipItemSortFilterPopupScene>(loading.Dispose, param);
    }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (EquipItemSortFilterPopupSceneParam)sceneParam;
        _filterAndSortData = _param.filterAndSortData.Clone();
    }

    public override void StartScene()
    {
        var settings = _filterAndSortData;
        _equipItemSortController.Initialize(
            settings.sortType, settings.sortTypes, settings.sortOrder, OnChangeSort, showsAbilities: settings.sortTypes.Contains(Const.BattleItemSortType.Power));
        _equipItemFilterController.Initialize(settings.filters.Values, OnChangeFilter);
        base.StartScene();
    }

    [Layout] public override void OnClickReset() => _equipItemFilterController.Reset();

    /// <summary>The choice is remembered even if the popup is cancelled.</summary>
    protected override void OnChangeSort(object sortType, Sort.OrderType sortOrder)
    {
        base.OnChangeSort(sortType, sortOrder);
        var type = (Const.BattleItemSortType)sortType;
        type.SetValueWithCache(type);
        sortOrder.SetBattleItemWithCache(sortOrder);
    }

    protected override void OnChangeCategory(SortAndFilterTabButton.Category category)
    {
        base.OnChangeCategory(category);
        _equipItemSortController.Object.Active = category == SortAndFilterTabButton.Category.Sort;
        _equipItemFilterController.Object.Active = category == SortAndFilterTabButton.Category.Filter;
    }

    protected override void OnClose()
    {
        base.OnClose();
        if (_isApply) Guard.Run(() => _param.onChange?.Invoke(_filterAndSortData));
        sceneManager.RemoveScene<EquipItemSortFilterPopupScene>();
    }
}
