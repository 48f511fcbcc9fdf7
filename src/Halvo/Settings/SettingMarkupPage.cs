using System;
using System.Linq;
using Engine;
using Halvo.Xml;

namespace Halvo;

/// <summary>Texts that come with the program: who made it, and on whose work it stands.</summary>
public abstract class SettingMarkupPage : SettingTextPage
{
    [Layout] XMLPageView page = null!;

    /// <summary>Folders of texts, shown one after the other.</summary>
    protected abstract string[] Folders { get; }

    public override void InitAsync(Action onComplete)
    {
        var texts = Folders.SelectMany(folder => Assets.LoadAll<TextAsset>(folder)).Select(file => file.Text);
        page.Show($"<post>{string.Concat(texts)}</post>").OnCompleted(_ => base.InitAsync(onComplete));
    }
}
