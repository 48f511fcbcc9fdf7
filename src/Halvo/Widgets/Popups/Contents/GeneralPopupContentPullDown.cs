using System;
using System.Collections;
using System.Linq;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A list of texts; the one that is tapped closes the popup.</summary>
public sealed class GeneralPopupContentPullDown : PopupCustomContentBase<GeneralPopup>
{
    /// <summary>What the frame of the popup takes around the list.</summary>
    static readonly Vector2 frame = new(36, 146);

    [Layout] UiRect rootRectTransform = null!;
    [Layout] GeneralPopupContentPullDownList list = null!;

    GeneralPopupContentPullDownParam? param;
    int? selectedIndex;

    /// <summary>From 0; null if the popup was closed in another way.</summary>
    public int? GetSelectedIndex() => selectedIndex;

    public override void InitWithParam(object popupParam) => param = popupParam as GeneralPopupContentPullDownParam;

    public override void InitAsync(Action<bool> onComplete)
    {
        rootRectTransform.Size = popup.GetSize() - frame;
        StartRoutine(Fill(onComplete));
    }

    /// <summary>The list lies flat and still while the popup unfolds.</summary>
    public override void OnOpen()
    {
        Fold(false);
        list.scrollRect.Normalized = list.scrollRect.Normalized with { Y = 1 };
        base.OnOpen();
    }

    public void OnClickItem(int index)
    {
        selectedIndex = index;
        popup.Close();
    }

    IEnumerator Fill(Action<bool> onComplete)
    {
        Fold(true);
        list.Append([.. param!.texts.Select((text, index) => new GeneralPopupContentPullDownListData(list.itemTemplate.Object, index, text, OnClickItem))]);
        yield return WaitFrameEnd.Instance;
        list.scrollRect.Enabled = false;
        onComplete(true);
    }

    void Fold(bool isFolded)
    {
        list.Rect.LocalScale = new Vector3(1, isFolded ? 0 : 1, 1);
        if (!isFolded) list.scrollRect.Enabled = true;
    }
}
