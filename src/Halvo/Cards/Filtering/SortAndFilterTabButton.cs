/*
 * Shows one tab of the popup and reports taps on it. A tap does not change its look: the popup
 * answers by calling SetActive on its tabs with the category that is now open.
 */
using Engine;

namespace Halvo;

/// <summary>Opens one side of a sort and filter popup.</summary>
public sealed class SortAndFilterTabButton : BaseScript, IUiComponent
{
    [Layout] Category _category = default;
    [Layout] SceneObject _selectedEffect = null!;
    [Layout] Image _selectBtnImage = null!;
    [Layout] Sprite _selectableBtnImage = null!;
    [Layout] Sprite _selectedBtnImage = null!;
    [Layout] ButtonBase _buttonBase = null!;
    [Layout] Text _text = null!;

    OnChangeCategory? _onChangeCategory;

    public delegate void OnChangeCategory(Category category);

    public enum Category
    {
        /// <summary>
        /// The popup multiplies these numbers by the tab height to place the ground, so they must
        /// match the order of the tabs from the top.
        /// </summary>
        Sort = 0,
        Filter = 1,
    }

    public void Initialize(OnChangeCategory onChangeCategory) => _onChangeCategory = onChangeCategory;

    [Layout] public void OnClickButton() => _onChangeCategory?.Invoke(_category);

    public void SetActive(Category category)
    {
        var isOpen = category == _category;
        _selectBtnImage.ReplaceSprite(isOpen ? _selectedBtnImage : _selectableBtnImage);
        _selectedEffect.Active = isOpen;
        // The open tab can't be tapped again.
        _buttonBase.SetInteractable(!isOpen);
        _text.Color = isOpen ? Const.HalvoWhite : Const.HalvoBlack;
    }
}
