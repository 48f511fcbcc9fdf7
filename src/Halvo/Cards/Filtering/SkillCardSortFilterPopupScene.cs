/*
 * Lets the user change the order and filters of a skill card list in a popup. InitWithParam clones
 * the list's settings, the two controllers change that clone, and OnClose hands it to the callback
 * if the popup was closed with OK. After a cancel the clone is dropped.
 */
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class SkillCardSortFilterPopupScene : SortFilterPopupBaseScene<SkillCardFilterAndSortData>
{
    [Layout] SkillCardSortController _skillCardSortController = null!;
    [Layout] SkillCardFilterController _skillCardFilterController = null!;

    SkillCardSortFilterPopupSceneParam _param = null!;

    public static void Open(SceneManager sceneManager, SkillCardSortFilterPopupSceneParam param)
    {
        // The shield stands until the scene has been added.
        var loading = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<SkillCardSortFilterPopupScene>(loading.Dispose, param);
    }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (SkillCardSortFilterPopupSceneParam)sceneParam;
        // Must be filled before StartScene, which reads it here and in the base class.
        _filterAndSortData = _param.filterAndSortData.Clone();
    }

    public override void StartScene()
    {
        // Both sides are filled before the base class picks the visible one and opens the popup.
        _skillCardSortController.Initialize(_filterAndSortData.sortType, _filterAndSortData.sortOrder, OnChangeSort);
        _skillCardFilterController.Initialize(_filterAndSortData.filters.Values, OnChangeFilter);
        base.StartScene();
    }

    /// <summary>
    /// Clears the filters of the clone; the sort choice stays.
    /// </summary>
    [Layout] public override void OnClickReset() => _skillCardFilterController.Reset();

    /// <summary>The choice is remembered even if the popup is cancelled.</summary>
    protected override void OnChangeSort(object sortType, Sort.OrderType sortOrder)
    {
        base.OnChangeSort(sortType, sortOrder);
        var type = (Const.CardSortType)sortType;
        // These caches are what a new SkillCardFilterAndSortData starts from.
        type.SetValueWithCache(type);
        sortOrder.SetSkillCardWithCache(sortOrder);
    }

    protected override void OnChangeCategory(SortAndFilterTabButton.Category category)
    {
        base.OnChangeCategory(category);
        _skillCardSortController.Object.Active = category == SortAndFilterTabButton.Category.Sort;
        _skillCardFilterController.Object.Active = category == SortAndFilterTabButton.Category.Filter;
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Told before the scene is removed; the receiver gets the clone itself.
        if (_isApply) Guard.Run(() => _param.onChange?.Invoke(_filterAndSortData));
        sceneManager.RemoveScene<SkillCardSortFilterPopupScene>();
    }
}
