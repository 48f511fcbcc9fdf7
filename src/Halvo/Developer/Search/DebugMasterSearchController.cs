using System;
using Engine;

namespace Halvo;

/// <summary>A field for the key, and what it finds. A row that is held long writes its own key there.</summary>
public sealed class DebugMasterSearchController : Component, IUiComponent
{
    [Layout] HalvoInputField searchInputField = null!;
    [Layout] DebugMasterSearchResultList searchResultList = null!;

    Action<DebugMasterSearchResultItemParam> _onClickResultItem = static _ => { };

    public void Setup(Action<DebugMasterSearchResultItemParam> onClickResultItem)
    {
        _onClickResultItem = onClickResultItem;
        Search(searchInputField.Text);
    }

    [Layout] public void Search(string searchKey) => searchResultList.Search(searchKey, _onClickResultItem, key => searchInputField.Text = key);
}
