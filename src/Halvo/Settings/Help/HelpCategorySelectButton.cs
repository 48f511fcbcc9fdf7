using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class HelpCategorySelectButton : BaseScript, IUiComponent
{
    [Layout] TabButton button = null!;

    Action<HelpData>? onClick;

    public HelpData helpData { get; private set; } = null!;

    public void Setup(HelpData category, Action<HelpData> onClick)
    {
        (helpData, this.onClick) = (category, onClick);
        button.text = category.title;
    }

    public void SetSelected(bool isSelected) => button.SetHighlighted(isSelected);

    [Layout] void OnClickButton() => onClick?.Invoke(helpData);
}
