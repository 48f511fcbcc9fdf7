using System.Collections;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>How one year gives way to the next.</summary>
public sealed partial class CitadelHistoryController
{
    const float SecondsPerLetter = 0.1f;

    [Inject] GeneralHeader generalHeader = null!;

    [Layout] Text year = null!;
    [Layout] Text date = null!;
    [Layout] Image yearLine1 = null!;
    [Layout] Image yearLine2 = null!;

    /// <summary>Asks for a tap.</summary>
    [Layout] SceneObject blink = null!;

    [Layout] UiRect tipsRoot = null!;
    [Layout] Image tipsImage = null!;
    [Layout] CanvasGroup tipsMessageBg = null!;
    [Layout] Text tipsMessage = null!;
    [Layout] UiRect titleRoot = null!;
    [Layout] UiRect titleBg = null!;
    [Layout] Text titleText = null!;

    Sequence Push()
    {
        var searching = StartRoutine(CoRandomYear());
        var next = historys[isFirst ? index : index + 1];
        var sequence = new Sequence();
        if (isFirst) sequence.Append(historyItems[CurrentItem].Play(AnimationTime));
        else Leave(sequence);
        var (arrived, isMoved) = (historyItems[isFirst ? CurrentItem : CurrentItem + 1], !isFirst);
        isFirst = false;
        return sequence
            .Call(() =>
            {
                searching.Stop();
                (year.Value, date.Value) = (next.data.year, next.data.date);
            })
            .Append(arrived.PlayHead())
            .Join(new Sequence().Append(yearLine1.FillTo(1, 6 * Const.spf)).Append(yearLine2.FillTo(1, 6 * Const.spf)))
            .Call(() =>
            {
                if (isMoved) index++;
                historyItems[0].Object.Rect.Size = historyItems[1].Object.Rect.Size;
                UpdateIndex();
                Fill(next);
            })
            .Append(ShowTips(next.data));
    }

    /// <summary>The row moves on by one year.</summary>
    void Leave(Sequence sequence) => sequence
        .Append(tipsRoot.ScaleTo(0, 6 * Const.spf))
        .Join(new Sequence().Append(yearLine2.FillTo(0, 6 * Const.spf)).Append(yearLine1.FillTo(0, 6 * Const.spf)))
        .Append(historyItems[CurrentItem].LightOff(6 * Const.spf))
        .Append(historyItems[CurrentItem + 1].Play(AnimationTime))
        .Join(historyItems[0].Object.Rect.WidthTo(0, AnimationTime));

    void Fill(HistoryData entry)
    {
        tipsImage.ReplaceSprite(entry.sprite);
        (tipsMessageBg.Alpha, tipsMessage.Value, titleText.Value) = (0, "", entry.data.title);
        titleRoot.LocalScale = new(1, 0, 1);
        titleBg.Size = titleBg.Size with { X = titleText.PreferredWidth + 62 };
    }

    Tween ShowTips(TaleMasterData tale) => new Sequence()
        .Append(tipsRoot.ScaleTo(1, 6 * Const.spf))
        .Wait(6 * Const.spf)
        .Append(tipsMessageBg.FadeTo(1, 10 * Const.spf))
        .Join(titleRoot.ScaleYTo(1, 4 * Const.spf).Delay(4 * Const.spf))
        .Append(tipsMessage.TypeTo(tale.description, tale.description.Length * SecondsPerLetter).Ease(Ease.Linear));

    void Clear()
    {
        year.Value = date.Value = "";
        yearLine1.Fill = yearLine2.Fill = 0;
        tipsRoot.LocalScale = new(0, 0, 1);
        blink.Active = false;
    }

    IEnumerator CoRandomYear()
    {
        date.Value = "";
        while (true)
        {
            yield return WaitFrameEnd.Instance;
            year.Value = $"{Rng.Range(2020, 2100):0000}";
        }
    }
}
