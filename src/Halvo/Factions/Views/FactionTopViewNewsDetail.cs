using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>An extra of the faction's paper.</summary>
public sealed class FactionTopViewNewsDetail : FactionTopViewBase
{
    const double TurnSeconds = 0.1;
    const float Foot = 30;

    [Layout] Text title = null!;
    [Layout] Text createdAt = null!;
    [Layout] Text mainText = null!;
    [Layout] ScrollView scrollRect = null!;
    [Layout] ButtonBase leftButton = null!;
    [Layout] ButtonBase rightButton = null!;

    IReadOnlyList<UnionNewsListData> _datas = [];
    int _index;

    public void Select(UnionNewsListData news, IReadOnlyList<UnionNewsListData> all)
    {
        _datas = all;
        _index = all.TakeWhile(other => other != news).Count();
        ShowNews();
    }

    [Layout] void OnClickPrev() => Turn(-1);

    [Layout] void OnClickNext() => Turn(1);

    void Turn(int step)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        _index += step;
        var home = title.Rect.X;
        new Sequence()
            .Append(mainText.FadeTo(0, TurnSeconds)).Join(title.Rect.MoveXTo(home - 418 * step, TurnSeconds)).Join(title.FadeTo(0, TurnSeconds))
            .Call(() =>
            {
                ShowNews();
                title.Rect.X = home + 418 * step;
            })
            .Append(title.Rect.MoveXTo(home, TurnSeconds)).Join(title.FadeTo(1, TurnSeconds)).Append(mainText.FadeTo(1, TurnSeconds))
            .OnEnd(wait.Dispose);
    }

    void ShowNews()
    {
        var news = _datas[_index];
        (title.Value, createdAt.Value, mainText.Value) = (news.data.subject, news.date, news.data.body);
        scrollRect.Content!.Height = mainText.PreferredHeight + Foot;
        scrollRect.VerticalPosition = 1;
        leftButton.Object.Active = _index > 0;
        rightButton.Object.Active = _index < _datas.Count - 1;
    }
}
