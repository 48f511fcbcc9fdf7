using Ardun;
using Engine;

namespace Halvo.Xml;

/// <summary>One part of a page. If its parameter names a web page or a screen, the whole part is a button.</summary>
public abstract class XMLItemBase<T> : BaseScript, IUiComponent, ISceneObjectPoolItem where T : XMLItemBaseParam
{
    [Layout] protected ComicTransition? comicTransition = null;
    [Layout] ButtonBase? buttonBase = null;

    bool isButtonActive;
    T? itemParam;

    public UiRect rectTransform => Rect;

    /// <summary>The part is as wide as the page and has its final height when the operation has ended.</summary>
    public virtual Operation UpdateItemAnsync(T itemParam, float maxWidth)
    {
        this.itemParam = itemParam;
        Rect.SizeDelta = Rect.SizeDelta with { X = maxWidth };
        UpdateButtonStatus();
        return Operation.Completed;
    }

    public void UpdateButtonStatus()
    {
        isButtonActive = !string.IsNullOrEmpty(itemParam?.linkUrl) || !string.IsNullOrEmpty(itemParam?.sceneName);
        if (buttonBase == null) return;
        buttonBase.Enabled = isButtonActive;
        buttonBase.SetInteractable(isButtonActive);
    }

    public void SetItemMaxHeight(float maxHeight) => Rect.SizeDelta = Rect.SizeDelta with { Y = maxHeight };

    [Layout]
    public void OnClickItem()
    {
        if (!isButtonActive || itemParam is not { } item) return;
        var (hasLink, hasScene) = (!string.IsNullOrEmpty(item.linkUrl), !string.IsNullOrEmpty(item.sceneName));
        if (hasLink && hasScene) Debug.LogError("リンクもシーンも行き先があるのでどっちに行くのがわかりません。XMLを確認ください");
        else if (hasLink) HalvoSceneChanger.Instance.OpenURL(item.linkUrl!);
        else HalvoSceneChanger.Instance.ChangeScene(item.sceneName!, item.sceneParam, null, comicTransition);
    }

    public virtual void OnWillObtain() => Object.Active = true;

    public virtual void OnWillReturn() => Object.Active = false;
}
