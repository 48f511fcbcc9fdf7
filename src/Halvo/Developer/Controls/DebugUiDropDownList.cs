/*
 * Keeps a list of labelled values and the index of the chosen one, and shows the chosen label on a
 * button. A click on the button builds a fresh panel from the list, or closes the one that is
 * open. That panel is handed to the manager instead of being a child, so this control has to move
 * it, keep it in front and remove it. A choice goes through Select, which changes the label and
 * reports to onChange, and then the panel is closed.
 */
using System.Collections.Generic;

namespace Halvo;

/// <summary>A button with the chosen entry. It opens all of them below itself, above everything else.</summary>
public sealed class DebugUiDropDownList<T> : DebugUiControl
{
    readonly DebugUiManager _manager;
    readonly DebugUiButton _expandButton;
    readonly string _defaultLabel;
    readonly List<KeyValue> _labelsAndValues = [];
    readonly int _numOfButtonsInRow;
    /// <summary>
    /// Null while the list is closed; the button decides by it whether to open or to close.
    /// </summary>
    DebugUiDropDownListPanel? _selectPanel;
    int _currentIndex = -1;
    float _panelHeight = float.MaxValue;

    public DebugUiDropDownList(DebugUiManager manager, string defaultLabel, float width, float height, int numOfButtonsInRow, string name) : base(name)
    {
        (_manager, _defaultLabel, _numOfButtonsInRow) = (manager, defaultLabel, numOfButtonsInRow);
        SetSize(width, height);
        _expandButton = new DebugUiButton(defaultLabel, width, height, false) { onClick = OnClickExpandButton };
        AddChild(_expandButton, 0, 0);
    }

    /// <param name="index">-1 when nothing is chosen any more; the value is then empty.</param>
    public delegate void Callback(int index, T? value);

    public Callback? onChange { get; set; }

    /// <summary>
    /// With nothing chosen this is the default of T, which for an int is 0, so only the index tells
    /// "none" from a real 0.
    /// </summary>
    public T? value => _currentIndex < 0 ? default : _labelsAndValues[_currentIndex].value;

    /// <summary>What is higher than this scrolls.</summary>
    public float selectionPanelHeight
    {
        get => _panelHeight;
        set
        {
            _panelHeight = value;
            // An open panel has already been laid out for the old limit, so it is closed and built
            // again.
            if (_selectPanel == null) return;
            CloseSelectionPanel();
            OpenSelectionPanel();
        }
    }

    public void AddValue(string text, T value, bool select)
    {
        _labelsAndValues.Add(new KeyValue(text, value));
        if (select) Select(_labelsAndValues.Count - 1);
    }

    /// <param name="index">-1 for none.</param>
    public void Select(int index)
    {
        // Choosing the present entry again reports nothing. Otherwise the index changes before the
        // callback runs, so value already gives the new entry there.
        if (index == _currentIndex) return;
        _currentIndex = index;
        _expandButton.text = index < 0 ? _defaultLabel : _labelsAndValues[index].key;
        onChange?.Invoke(index, value);
    }

    /// <summary>The first with this value, if there is one.</summary>
    public void SelectByValue(T value)
    {
        // FindIndex gives -1 for an unknown value, the pattern then fails and the selection stays
        // as it was.
        if (_labelsAndValues.FindIndex(entry => EqualityComparer<T>.Default.Equals(entry.value, value)) is >= 0 and var index) Select(index);
    }

    public void Clear()
    {
        _labelsAndValues.Clear();
        CloseSelectionPanel();
        // Works on the emptied list because a negative index never reads from it. onChange hears
        // of it only if something was chosen.
        Select(-1);
    }

    public void CloseSelectionPanel()
    {
        if (_selectPanel is not { } panel) return;
        // Forgotten before the removal, so that a further call made meanwhile finds nothing left
        // to close.
        _selectPanel = null;
        _manager.Remove(panel);
    }

    public override void Dispose()
    {
        // The panel belongs to the manager and not to the children of this control, so it is
        // removed here, unless the manager itself is already disposed.
        if (!_manager.IsDisposed) CloseSelectionPanel();
        base.Dispose();
    }

    protected override void Update()
    {
        _selectPanel?.SetLocalPosition(leftX, topY + height);
        _selectPanel?.SetAsLastSibling();
    }

    void OnClickExpandButton()
    {
        if (_selectPanel == null) OpenSelectionPanel();
        else CloseSelectionPanel();
    }

    void OpenSelectionPanel() => _manager.Add(_selectPanel = CreatePanel(), leftX, topY + height);

    DebugUiDropDownListPanel CreatePanel()
    {
        var panel = new DebugUiDropDownListPanel { maxHeight = _panelHeight, owner = this, onOwnerGone = CloseSelectionPanel };
        for (var i = 0; i < _labelsAndValues.Count; i++)
        {
            // A copy for each button: the closures would otherwise share i, and with three entries
            // each click would select 3.
            var index = i;
            // Room for the scroll bar is kept free whether it appears or not: a width of 290 with
            // three in a row gives (290 - 50) / 3 = 80.
            panel.AddChildAuto(new DebugUiButton(_labelsAndValues[i].key, (width - DebugUiDropDownListPanel.ScrollBarWidth) / _numOfButtonsInRow, height, false)
            {
                onClick = () =>
                {
                    // onChange runs in here, while the panel is still open.
                    Select(index);
                    CloseSelectionPanel();
                },
            });
            // With three in a row the line ends after the entries 2, 5, 8 and so on.
            if (i % _numOfButtonsInRow == _numOfButtonsInRow - 1) panel.BreakLine();
        }
        // Comes after the last entry, because it records the place of each child for scrolling.
        panel.AdjustSize();
        return panel;
    }

    readonly record struct KeyValue(string key, T value);
}
