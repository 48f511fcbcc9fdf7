using System;
using System.Globalization;
using System.Linq;
using Engine;
using Halvo.EventPage;

namespace Halvo;

/// <summary>A screen whose content is delivered with the event.</summary>
public abstract class EventPageScene : SceneRoot
{
    const double SlideSeconds = 0.3;

    [Layout] protected EventPageContainer container = null!;
    [Layout] protected UiRect root = null!;
    [Layout] protected GenericButton[] tabButtons = [];
    [Layout] protected SceneObject prevContentButton = null!;
    [Layout] protected SceneObject rightContentButton = null!;

    protected EventPageSourceReplacer replacer { get; private set; } = new();

    protected string eventPageName { get; set; } = "";

    protected int contentIndex { get; private set; }

    /// <summary>The panels that are offered, in their order.</summary>
    protected UiRect[] shownContents { get; private set; } = [];

    protected override void Init()
    {
        base.Init();
        replacer = new EventPageSourceReplacer();
        contentIndex = 0;
        shownContents = [];
    }

    protected override void Format()
    {
        container.Clear();
        base.Format();
    }

    /// <summary>One piece of a link such as "event_id=1,page_name=night".</summary>
    protected static string? Read(string text, string name) =>
        text.Split(',').FirstOrDefault(piece => piece.StartsWith(name, StringComparison.Ordinal))?[name.Length..];

    protected static int ReadNumber(string text, string name) => int.TryParse(Read(text, name), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;

    protected void ShowContents(UiRect[] contents, string[] names)
    {
        shownContents = contents;
        for (var i = 0; i < tabButtons.Length; i++)
        {
            tabButtons[i].Object.Active = contents.Length > 1 && i < contents.Length;
            tabButtons[i].text = names.ElementAtOrDefault(i) ?? "";
        }
        for (var i = 0; i < contents.Length; i++) contents[i].X = Offset(i);
        ShowIndex();
    }

    protected virtual void OnChangeContent(int now, int before) { }

    /// <summary>The page is there, or could not be loaded.</summary>
    protected abstract void OnLoadPageComplete();

    protected virtual float Offset(int index) => index * (root.Width + 200);

    /// <summary>The bundle and the page in it have the same name.</summary>
    protected void LoadPage(Action onComplete)
    {
        container.Setup(replacer);
        container.LoadPage(eventPageName, eventPageName, ct).OnCompleted(_ =>
        {
            Guard.Run(OnLoadPageComplete);
            base.InitAsync(onComplete);
        });
    }

    /// <summary>The page as its texts are now, from its first panel on.</summary>
    protected void RenewPage()
    {
        container.Clear();
        contentIndex = 0;
        container.LoadPage(eventPageName, eventPageName, ct).OnCompleted(_ =>
        {
            Guard.Run(OnLoadPageComplete);
            OnChangeContent(0, 0);
        });
    }

    /// <summary>Whoever finds no page here reads that and goes back.</summary>
    protected void ShowFrame(string title, Action onBack)
    {
        SoundData.PlayBgm(GetType());
        generalHeader.Setup("", GeneralHeader.DisplayType.Description).HideHeaderIcon().HideHeaderBackButton().ShowHeaderTitle(title).ShowImmediately();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, onBack);
        if (container.page == null) PopupUtil.ShowAlert("イベント", "ページを読み込めませんでした。").OnClose(onBack);
        else OnChangeContent(0, 0);
    }

    [Layout]
    protected void ChangeContent(int index)
    {
        if (index < 0 || index >= shownContents.Length || index == contentIndex) return;
        var before = contentIndex;
        contentIndex = index;
        ShowIndex();
        var slide = new Sequence();
        for (var i = 0; i < shownContents.Length; i++) slide.Insert(0, shownContents[i].MoveTo(Offset(i) - Offset(index), shownContents[i].Y, SlideSeconds).Ease(Ease.InOutCubic));
        slide.OnComplete(() => OnChangeContent(index, before));
    }

    [Layout] void OnClickPrevContent() => ChangeContent(contentIndex - 1);

    [Layout] void OnClickNextContent() => ChangeContent(contentIndex + 1);

    void ShowIndex()
    {
        prevContentButton.Active = contentIndex > 0;
        rightContentButton.Active = contentIndex < shownContents.Length - 1;
        for (var i = 0; i < tabButtons.Length; i++) tabButtons[i].SetHighlighted(i == contentIndex);
    }
}
