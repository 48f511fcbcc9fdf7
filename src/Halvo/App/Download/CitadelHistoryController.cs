using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// Tells the town's history while the game's data are fetched: year after year, each with a picture. It goes on after ten seconds
/// or with a tap, and begins anew after the last one.
/// </summary>
public sealed class CitadelHistoryController : BaseScript
{
    const float AnimationTime = 0.4f;
    const float SecondsOfEntry = 10;

    /// <summary>The place of the present year in the row.</summary>
    const int CurrentItem = 3;

    [Layout] CitadelHistoryItem[] historyItems = [];

    /// <summary>By the number in the name of an entry's picture, from 1.</summary>
    [Layout] Sprite[] firstDisplayTips = [];

    [Layout] Text year = null!;
    [Layout] Text date = null!;
    [Layout] Image yearLine1 = null!;
    [Layout] Image yearLine2 = null!;

    /// <summary>Asks for a tap.</summary>
    [Layout] SceneObject blink = null!;

    [Layout] CitadelHistoryPage page = null!;

    readonly List<HistoryData> historys = [];
    int index;
    bool isFirst = true;
    bool isWaitForClick;
    bool isPause;
    bool isPlaying;
    Routine? play;
    [Inject] GeneralHeader generalHeader = null!;

    public sealed record HistoryData(TaleMasterData data, Sprite sprite);

    /// <param name="isFirst">Makes no difference.</param>
    public IEnumerator CoInitialize(bool isFirst)
    {
        Debug.Log("CitadelHistoryController CoInitialize");
        historys.Clear();
        var tales = MasterData.talemasters.ToList();
        Object.Active = tales.Count > 0;
        if (tales.Count == 0) yield break;
        foreach (var tale in tales.OrderBy(tale => tale.id))
        {
            if (int.TryParse(tale.assetbundleName.Replace("tips_", ""), NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number >= 1 && number <= firstDisplayTips.Length)
                historys.Add(new HistoryData(tale, firstDisplayTips[number - 1]));
        }
        Restart();
        foreach (var canvas in Object.GetAllBelow<Canvas>()) canvas.Enabled = true;
    }

    /// <summary>The next year; after the last one the first, behind a curtain.</summary>
    public void PlayStart()
    {
        isPlaying = historys.Count > 0;
        if (index + 1 < historys.Count) play = StartRoutine(CoPlayStart());
        if (index + 1 != historys.Count) return;
        var curtain = generalHeader.backButtonTransition;
        curtain.PlayRtoL().OnComplete(() =>
        {
            Restart();
            curtain.PlayLtoR().OnComplete(() =>
            {
                if (isPlaying) play = StartRoutine(CoPlayStart());
            });
        });
    }

    public void Pause() => isPause = true;

    public void Resume() => isPause = false;

    [Layout]
    public void OnClick() => isWaitForClick = false;

    public void Kill()
    {
        play?.Stop();
        play = null;
        isPlaying = false;
    }

    protected override void Format()
    {
        Kill();
        base.Format();
    }

    void Restart()
    {
        (isFirst, index) = (true, 0);
        UpdateIndex();
        historyItems[CurrentItem].SetFeature(historys.Count > 0);
        Clear();
    }

    void UpdateIndex()
    {
        for (var i = 0; i < historyItems.Length; i++)
        {
            var entry = index + i - CurrentItem;
            var exists = entry >= 0 && entry < historys.Count;
            if (i < CurrentItem) historyItems[i].SetPast(exists);
            else if (i == CurrentItem) historyItems[i].SetCurrent(exists);
            else historyItems[i].SetFeature(exists);
        }
    }

    IEnumerator CoPlayStart()
    {
        yield return Push().Ended;
        isWaitForClick = true;
        blink.Active = true;
        var shownAt = Time.Now;
        while (isWaitForClick && Time.Now - shownAt < SecondsOfEntry)
        {
            if (isPause) shownAt = Time.Now;
            yield return null;
        }
        blink.Active = false;
        play = null;
        PlayStart();
    }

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
                page.Fill(next.data.title, next.sprite);
            })
            .Append(page.Show(next.data));
    }

    /// <summary>The row moves on by one year.</summary>
    void Leave(Sequence sequence) => sequence
        .Append(page.Hide())
        .Join(new Sequence().Append(yearLine2.FillTo(0, 6 * Const.spf)).Append(yearLine1.FillTo(0, 6 * Const.spf)))
        .Append(historyItems[CurrentItem].LightOff(6 * Const.spf))
        .Append(historyItems[CurrentItem + 1].Play(AnimationTime))
        .Join(historyItems[0].Object.Rect.WidthTo(0, AnimationTime));

    void Clear()
    {
        year.Value = date.Value = "";
        yearLine1.Fill = yearLine2.Fill = 0;
        page.HideImmediately();
        blink.Active = false;
    }

    /// <summary>Years fly past until the right one is found.</summary>
    IEnumerator CoRandomYear()
    {
        date.Value = "";
        while (true)
        {
            yield return WaitFrameEnd.Instance;
            year.Value = historys[Rng.Range(0, historys.Count)].data.year;
        }
    }
}
