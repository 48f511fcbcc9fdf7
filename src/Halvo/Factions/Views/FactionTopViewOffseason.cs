using Engine;

namespace Halvo;

/// <summary>Between two seasons: when it goes on.</summary>
public sealed class FactionTopViewOffseason : FactionTopViewBase
{
    [Layout] Text startDateText = null!;
    [Layout] Text caption = null!;
    [Layout] UnionNewsList unionNewsList = null!;

    protected override void SetupUI()
    {
        unionNewsList.Setup(info.newsList, factionTopScene.OpenNews);
        (caption.Value, startDateText.Value) = info.nextSeason?.startAt is { } start
            ? ("次回シーズン", $"{start.Month}月{start.Day}日 {start:H:mm}")
            : ("シーズン終了", $"第{info.season.number}期");
    }
}
