using Ardun;
using Engine;

namespace Halvo.Xml;

public sealed class XMLTextItem : XMLItemBase<XMLTextItemParam>
{
    public const float TEXT_MARGIN = 8;

    /// <summary>Pages count the distance of lines in letters that stand further apart than ours.</summary>
    const float LineHeight = 1.3f;

    [Layout] Image? backImage = null;

    OnWillSceneChange? willSceneChange;
    int defaultSize;

    /// <summary>Runs before a tapped span opens a screen; if it fails, the screen stays.</summary>
    public delegate Operation OnWillSceneChange();

    [Layout] public XMLAttributeText text { get; private set; } = null!;

    public void SetDefault(int fontSize, float lineSpacing, Color fontColor)
    {
        defaultSize = fontSize;
        (text.Size, text.LineSpacing, text.Color) = (fontSize, lineSpacing * LineHeight, fontColor);
        willSceneChange = null;
    }

    public void SetWillSceneChange(OnWillSceneChange? callback) => willSceneChange = callback;

    public override Operation UpdateItemAnsync(XMLTextItemParam itemParam, float maxWidth)
    {
        willSceneChange = null;
        var update = base.UpdateItemAnsync(itemParam, maxWidth);
        text.Value = itemParam.text;
        text.Size = itemParam.fontSize ?? defaultSize;
        if (backImage != null) backImage.Color = itemParam.bgColor;
        SetItemMaxHeight(text.PreferredHeight + TEXT_MARGIN);
        text.Align = itemParam.align switch
        {
            XMLTransfer.Align.Right => Align.Right,
            XMLTransfer.Align.Center => Align.Center,
            _ => Align.Left,
        };
        text.RemoveClickable();
        foreach (var span in itemParam.attributes ?? []) text.SetClickable(span, OnClickText);
        text.MarkVertices();
        return update;
    }

    public void OnClickText(Attribute attribute)
    {
        if (attribute.linkType == Attribute.LinkType.Website) HalvoSceneChanger.Instance.OpenURL(attribute.link!);
        if (attribute.linkType != Attribute.LinkType.Scene) return;
        if (willSceneChange == null) HalvoSceneChanger.Instance.ChangeScene(attribute.scene!, attribute.sceneParam, null, comicTransition);
        else willSceneChange().ContinueWith(_ => HalvoSceneChanger.Instance.ChangeScene(attribute.scene!, attribute.sceneParam, null, null));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SetDefault(XMLTransfer.DEFAULT_FONT_SIZE, XMLTransfer.DEFAULT_LINE_SPACING, Const.HalvoWhite);
    }
}
