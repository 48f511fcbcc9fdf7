using Engine;

namespace Halvo;

/// <summary>Between two seasons: when it goes on.</summary>
public sealed class FactionTopViewOffseason : FactionTopViewBase
{
    [Layout] Text startDateText = null!;
    [Layout] Text caption = null!;
    [Layout] SceneObject beginText = null!;
    [Layout] Text waitText = null!;
    [Layout] UnionNewsList unionNewsList = null!;

    protected override void SetupUI()
    {
        unionNewsList.Setup(info.newsList, factionTopScene.OpenNews);
        var next = info.nextSeason?.startAt;
        beginText.Active = next != null;
        (caption.Value, startDateText.Value, waitText.Value) = next is { } start
            ? ("次回シーズン", $"{start.Month}月{start.Day}日 {start:H:mm}", $"次回 <color=#ff5c70ff>{start.Month}/{start.Day}</color> から")
            : ($"第{info.season.number}シーズン", "終了！", $"第{info.season.number}シーズン終了");
    }
}
