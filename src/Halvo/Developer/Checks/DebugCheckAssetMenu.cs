using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>The kinds, and the panel of the chosen one. What has no panel cannot be chosen.</summary>
public sealed class DebugCheckAssetMenu : BaseScript
{
    [Layout] SceneObject typeButtonRoot = null!;
    [Layout] DebugCheckAssetButton typeButtonTemplate = null!;
    [Layout] List<DebugCheckAssetPanel> panels = [];

    readonly List<DebugCheckAssetButton> _buttons = [];

    public void Setup(DebugCheckAssetSceneParam param)
    {
        if (_buttons.Count == 0)
            foreach (var type in Enum.GetValues<DebugType>())
            {
                var button = SceneObject.Instantiate(typeButtonTemplate, typeButtonRoot);
                button.Set(type.ToDisplayString(), type, Choose);
                _buttons.Add(button);
            }
        typeButtonRoot.Active = param.shouldShowMenu;
        Choose(param.debugType);
    }

    void Choose(object? value)
    {
        foreach (var panel in panels) panel.SetActive(panel.type.Equals(value));
        foreach (var button in _buttons)
        {
            button.isChosen = Equals(button.value, value);
            button.button.SetInteractable(panels.Exists(panel => panel.type.Equals(button.value)));
        }
    }
}
