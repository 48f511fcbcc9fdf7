using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>
/// The buttons that one screen declares, below a button with the group's name. They are declared anew in every frame and matched by their
/// order, so that they stay where they are while their labels change.
/// </summary>
public sealed class DebugUiSceneHUD : DebugUiControl
{
    public const float ItemWidth = 110, ItemHeight = 45;

    readonly Color32 _buttonBg = new(255, 255, 255, 180), _buttonBorder = new(100, 100, 100, 255);
    readonly DebugUiButton _expandButton;
    readonly List<ButtonParam> _buttonParams = [];
    readonly List<DebugUiToggle> _toggles = [];
    DebugUiPanel? _selectionPanel;

    /// <param name="manager">Where the group will be.</param>
    /// <param name="label">The group's name.</param>
    public DebugUiSceneHUD(DebugUiManager manager, string label) : base("")
    {
        _expandButton = new DebugUiButton(label, ItemWidth, ItemHeight, false) { color = _buttonBg, textColor = Color32.Black, borderColor = _buttonBorder, onClick = Open };
        AddChild(_expandButton, 0, 0);
    }

    /// <summary>The group's name.</summary>
    public string text
    {
        get => _expandButton.text;
        set => _expandButton.text = value;
    }

    /// <summary>Declares the next button of this frame.</summary>
    /// <returns>True once after it was tapped.</returns>
    public bool Button(string label, Color32 labelColor)
    {
        _buttonParams.Add(new ButtonParam(label, labelColor));
        if (_selectionPanel == null) return false;
        if (_buttonParams.Count > _toggles.Count)
        {
            AddButton(label, labelColor);
            return false;
        }
        var toggle = _toggles[_buttonParams.Count - 1];
        toggle.enabled = true;
        if (toggle.text != label)
        {
            toggle.text = label;
            return false;
        }
        toggle.offTextColor = labelColor;
        if (!toggle.on) return false;
        toggle.Toggle();
        return true;
    }

    /// <summary>A new frame begins.</summary>
    public void Reset() => _buttonParams.Clear();

    /// <summary>Hides all buttons until they are declared again.</summary>
    public void Reuse()
    {
        foreach (var toggle in _toggles) toggle.enabled = false;
    }

    public void Collapse()
    {
        if (_selectionPanel != null) _selectionPanel.enabled = false;
    }

    void Open()
    {
        if (_selectionPanel != null)
        {
            _selectionPanel.ToggleEnabled();
            return;
        }
        // Without a width every button stands on a line of its own.
        _selectionPanel = new DebugUiPanel(0, 0, false, false, false) { lineSpace = 0 };
        AddChild(_selectionPanel, 0, ItemHeight);
        foreach (var button in _buttonParams) AddButton(button.label, button.color);
    }

    void AddButton(string label, Color32 labelColor)
    {
        var toggle = new DebugUiToggle(label, ItemWidth, ItemHeight, null, false) { offColor = _buttonBg, offTextColor = labelColor, borderColor = _buttonBorder };
        _toggles.Add(toggle);
        _selectionPanel!.AddChildAuto(toggle);
        _selectionPanel.BreakLine();
    }

    readonly record struct ButtonParam(string label, Color32 color);
}
