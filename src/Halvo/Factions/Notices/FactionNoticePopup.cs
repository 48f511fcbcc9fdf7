/*
 * Opens a general popup that lists one notice as a headline and a row for each faction line. Open
 * hands the Notice to the popup along with the content prefab, and InitWithParam receives it as a
 * plain object and builds the rows. Each FactionNoticeRow colours itself at once and gets its
 * emblem later through its own PictureSlot.
 */
using System;
using System.Collections.Generic;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One thing that happened in the war while the player was away.</summary>
public sealed class FactionNoticePopup : PopupCustomContentBase<GeneralPopup>
{
    [Layout] Text headline = null!;
    [Layout] SceneObject rows = null!;
    [Layout] FactionNoticeRow row = null!;

    public static void Open(Notice notice, Action onClose) => ServiceLocator.Current.GetInstance<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.CircleBlack)
        .SetTitle(notice.title).SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<FactionNoticePopup>(), notice)
        .SetSize(new(760, 520)).SetButtonSetting(GeneralPopupButtonSetting.OnlyTopRightClose).OnClose(onClose).Open();

    public override void InitWithParam(object popupParam)
    {
        // The cast throws for any other type, so what Open passes to SetCustomContent and what is
        // expected here must change together.
        var notice = (Notice)popupParam;
        headline.Value = notice.headline;
        // The laid-out row serves as the pattern for the copies. Rows are only added, so this
        // counts on running once for each content; a lazy sequence of lines is evaluated here.
        foreach (var line in notice.lines) SceneObject.Instantiate(row, rows).Setup(line);
    }

    public sealed record Notice(string title, string headline, IEnumerable<Line> lines);

    /// <summary>On the plate of a faction.</summary>
    public sealed record Line(int factionId, string name, string value);
}

public sealed class FactionNoticeRow : BaseScript
{
    readonly PictureSlot _emblem = new();

    [Layout] Image ground = null!;
    [Layout] Image emblem = null!;
    [Layout] Text label = null!;
    [Layout] Text result = null!;

    public void Setup(FactionNoticePopup.Line line)
    {
        ground.Color = FactionData.GetToneColor(line.factionId);
        (label.Value, result.Value) = (line.name, line.value);
        _emblem.Load(token => FactionData.LoadFactionEmblemAsync(Object, line.factionId, FactionData.FactionEmblemType.Size110x110, token), sprite => emblem.ReplaceSprite(sprite));
    }

    protected override void OnDestroy()
    {
        _emblem.Dispose();
        base.OnDestroy();
    }
}
