using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>
/// The check boxes below an object. In an exclusive group one tap chooses a box and takes the choice from the last one; a chosen box
/// cannot be tapped away. In a free group every box goes its own way.
/// </summary>
public class CheckBoxGroup : BaseScript
{
    readonly List<CheckBox> checkBoxes = [];

    [Layout("isExclusive")] bool exclusive = true;

    public event Action<CheckBox>? onChengeValue;

    public bool isExclusive
    {
        get => exclusive;
        set
        {
            exclusive = value;
            if (exclusive) return;
            foreach (var box in checkBoxes) box.SetInteractable(true);
        }
    }

    /// <summary>The box chosen last, or null.</summary>
    public CheckBox? lastCheckedBox { get; private set; }

    /// <summary>Chooses a box from code, without an event.</summary>
    public void SetBoxChecked(int index)
    {
        if (index < 0 || index >= checkBoxes.Count)
        {
            Debug.LogError("The CheckBox you selected is not existing " + index);
            return;
        }
        var box = checkBoxes[index];
        if (exclusive && lastCheckedBox != null)
        {
            if (lastCheckedBox == box) return;
            Free(lastCheckedBox);
        }
        box.isChecked = true;
        if (exclusive) box.SetInteractable(false);
        lastCheckedBox = box;
    }

    /// <summary>Sets all boxes; nothing counts as chosen afterwards.</summary>
    public void ChangeAllCheck(bool isChecked)
    {
        foreach (var box in checkBoxes)
        {
            box.isChecked = isChecked;
            if (exclusive) box.SetInteractable(!isChecked);
        }
        lastCheckedBox = null;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Object.GetAllBelow(checkBoxes);
        foreach (var box in checkBoxes)
        {
            // The box's own switch must listen first.
            box.EnsureCreated();
            box.onClick.Add(() => OnClickBox(box));
            if (exclusive) box.SetInteractable(!box.isChecked);
            if (box.isChecked) lastCheckedBox = box;
        }
    }

    void OnClickBox(CheckBox box)
    {
        if (exclusive)
        {
            if (lastCheckedBox != null && lastCheckedBox != box) Free(lastCheckedBox);
            box.isChecked = true;
            box.SetInteractable(false);
        }
        lastCheckedBox = box;
        onChengeValue?.Invoke(box);
    }

    static void Free(CheckBox box)
    {
        box.isChecked = false;
        box.SetInteractable(true);
    }
}
