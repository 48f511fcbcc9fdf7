using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Halvo.Util;
using Engine;

namespace Halvo;

/// <summary>A mission: dark while it is open, yellow when its reward waits.</summary>
public sealed class MissionListItem : ResizableScrollListItem<MissionListItemData>
{
    const float Width = 756, Height = 134, HeaderHeight = 50;

    [Layout] Image ground = null!;
    [Layout] Sprite openSprite = null!;
    [Layout] Sprite doneSprite = null!;
    [Layout] Text title = null!;
    [Layout] Image newImage = null!;
    [Layout] SceneObject rewardThumbnailRoot = null!;
    [Layout] Text rewardName = null!;
    [Layout] List<MissionExtraReward> extras = [];
    [Layout] Text endAt = null!;
    [Layout] SceneObject receiveButton = null!;
    [Layout] UiRect missionRoot = null!;
    [Layout] MissionGauge gauge = null!;
    [Layout] SceneObject eventLabel = null!;
    [Layout] Text eventName = null!;
    [Layout] Image stamp = null!;

    ItemThumbnail? itemThumbnail;
    Sequence? celebration;
    Tween? rising;

    public override Vector2 OnUpdateSize() => new(Width, Height + (data?.eventName is { Length: > 0 } ? HeaderHeight : 0));

    protected internal override void OnDidUpdateData()
    {
        var (row, mission) = (data!, data!.itemData);
        title.Value = mission.missionData.title;
        newImage.Object.Active = row.isNew;
        rewardName.Value = mission.rewardData.GetName() + mission.rewardData.GetDisplayAmount();
        itemThumbnail ??= ItemThumbnail.Create(ItemThumbnail.SizeType.Size80x80, rewardThumbnailRoot);
        itemThumbnail.Reset();
        itemThumbnail.SetData(mission.rewardData);
        itemThumbnail.SetOnClickDefault();
        ShowExtras(mission.rewardDatas);
        eventLabel.Active = row.eventName != "";
        eventName.Value = row.eventName;
        missionRoot.Y = row.eventName != "" ? -HeaderHeight : 0;
        ShowState(mission.isCompleted);
        gauge.SetValue(mission.userMissionData.progress, mission.missionData.value);
        if (row.celebration is { } turn) Celebrate(turn);
        row.celebration = null;
        row.missionWindow?.OnDisplayListItem(row);
        base.OnDidUpdateData();
    }

    public void MoveUp()
    {
        rising?.Finish();
        var place = missionRoot.Y;
        missionRoot.Y = place - Height;
        rising = missionRoot.MoveTo(missionRoot.X, place, 0.14).Ease(Ease.OutBack);
    }

    protected override void OnDidClearData()
    {
        rising?.Finish();
        celebration?.Finish();
        stamp.Object.Active = false;
        base.OnDidClearData();
    }

    /// <summary>What comes along with the first reward stands small behind its name.</summary>
    void ShowExtras(List<ProductDataWithAmount> rewards)
    {
        var x = rewardName.Rect.X + MathF.Min(rewardName.PreferredWidth, rewardName.Rect.Width) + 12;
        foreach (var (i, extra) in extras.Index()) x = extra.Show(rewards.ElementAtOrDefault(i + 1), x);
    }

    void ShowState(bool isCompleted)
    {
        ground.Sprite = isCompleted ? doneSprite : openSprite;
        title.Color = isCompleted ? Const.HalvoBlack : Const.HalvoWhite;
        rewardName.Color = Color.Parse(isCompleted ? "#6B3A00" : "#FFD98A");
        foreach (var extra in extras) extra.SetColor(rewardName.Color);
        receiveButton.Active = isCompleted;
        gauge.SetCompleted(isCompleted);
        var limit = data!.itemData.limit;
        endAt.Object.Active = limit != null;
        if (limit is not { } end) return;
        var caption = data.itemData.isCompleted ? "受け取り期限:あと" : "ミッション期限:あと";
        Countdown.Run(endAt, end, left => endAt.Value = caption + left.ToFormatString(TimeSpanUtilFormat.Day_Hour_Minutes, "{0}", "{0}"));
        endAt.Color = isCompleted ? Const.HalvoAlert : Const.HalvoWhite;
    }

    /// <summary>The row arrives dark: its bar fills, it lights up and gets its stamp.</summary>
    void Celebrate(int turn)
    {
        ShowState(false);
        gauge.SetPart(0);
        stamp.Object.Active = false;
        celebration = new Sequence().Wait(0.5 + turn * 0.09)
            .Append(gauge.Fill(0.3))
            .Call(Light)
            .Append(stamp.Rect.ScaleTo(1, 0.12).Ease(Ease.OutCubic)).Join(missionRoot.MoveTo(missionRoot.X, missionRoot.Y + 6, 0.06))
            .Append(missionRoot.MoveTo(missionRoot.X, missionRoot.Y, 0.08))
            .OnComplete(() =>
            {
                if (data != null) ShowState(data.itemData.isCompleted);
            });
    }

    void Light()
    {
        if (data == null) return;
        ShowState(true);
        stamp.Object.Active = true;
        stamp.Rect.LocalScale = new Vector3(1.6f, 1.6f, 1);
    }

    [Layout]
    void OnClickReceiveButton() => data?.missionWindow?.OnClickReceiveButton(data);
}
