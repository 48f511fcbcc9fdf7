using System;
using System.Collections.Generic;

namespace Halvo;

public sealed class GeneralPopupManager
{
    readonly List<GeneralPopup> popups = [];

    public enum PopupDesign
    {
        Circle = 0,
        CircleBlack = 1,
    }

    public IReadOnlyList<GeneralPopup> Popups => popups;

    public GeneralPopup Create(PopupDesign design) => Create("", design);

    public GeneralPopup Create(string tag, PopupDesign design)
    {
        if (tag != "" && popups.Find(popup => popup.popupTag == tag) is { } open) return open;
        var created = new GeneralPopup(this, tag);
        popups.Add(created);
        return created;
    }

    public int popupCount => popups.Count;

    public GeneralPopup? tailPopup => popups.Count > 0 ? popups[^1] : null;

    public void CloseByTab(string popupTag) => popups.Find(popup => popup.popupTag == popupTag)!.Close();

    public bool Contains(string popupTag) => popups.Exists(popup => popup.popupTag == popupTag);

    public void CloseAll(Predicate<GeneralPopup>? filter = null)
    {
        foreach (var popup in popups.FindAll(filter ?? (_ => true))) popup.Close();
    }

    internal void Remove(GeneralPopup popup) => popups.Remove(popup);
}
