/*
 * Holds the lines to be said, the place among them and the callbacks. The SetSerif overloads turn
 * their input into SerifData and end in the one that takes a list, which finishes what is moving,
 * swaps the lines and goes back to the first. Nothing is typed until Play reads this state;
 * OnClick then moves the index on, and EndLine or OnClick runs the callbacks.
 */
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class SerifBalloon
{
    readonly List<SerifData> serifDatas = [];
    /// <summary>
    /// Raised by OnClick only while another line follows, so it stays below the count unless the
    /// list is empty.
    /// </summary>
    int serifIndex;
    OnCompleteDelegate? onCompleteAll;
    OnCompleteDelegate? onCompleteCurrent;
    bool onCompleteAllNeedClick;
    bool isPlayRandom;

    /// <param name="isPlayRandom">Each <see cref="Play"/> says any one of the lines.</param>
    public void SetSerif(IReadOnlyList<NpcWordsMasterData> wordDatas, OnCompleteDelegate? onComplete = null, bool onCompleteAllNeedClick = false, bool isPlayRandom = false)
    {
        this.isPlayRandom = isPlayRandom;
        // The first row names the speaker for the whole set; without rows the empty name hides the
        // plate.
        var name = wordDatas.Count > 0 ? NpcData.GetName(wordDatas[0].npcId) : "";
        SetSerif(wordDatas.Select(row => new SerifData(row)).ToList(), onComplete, null, name, onCompleteAllNeedClick);
    }

    public void SetSerif(NpcWordsMasterData wordData, OnCompleteDelegate? onComplete = null, bool onCompleteAllNeedClick = false) =>
        SetSerif(new SerifData(wordData), onComplete, null, NpcData.GetName(wordData.npcId), onCompleteAllNeedClick);

    public void SetSerif(string serifString, OnCompleteDelegate? onCompleteAll = null, OnCompleteDelegate? onCompleteCurrent = null, string? name = null, bool onCompleteAllNeedClick = false) =>
        SetSerif(new SerifData(serifString), onCompleteAll, onCompleteCurrent, name, onCompleteAllNeedClick);

    public void SetSerif(IReadOnlyList<string> serifStrings, OnCompleteDelegate? onCompleteAll = null, OnCompleteDelegate? onCompleteCurrent = null, string? name = null, bool onCompleteAllNeedClick = false) =>
        SetSerif(serifStrings.Select(text => new SerifData(text)).ToList(), onCompleteAll, onCompleteCurrent, name, onCompleteAllNeedClick);

    public void SetSerif(SerifData serifData, OnCompleteDelegate? onCompleteAll = null, OnCompleteDelegate? onCompleteCurrent = null, string? name = null, bool onCompleteAllNeedClick = false) =>
        SetSerif([serifData], onCompleteAll, onCompleteCurrent, name, onCompleteAllNeedClick);

    /// <param name="onCompleteAll">All lines have been said.</param>
    /// <param name="onCompleteCurrent">A line has been said and the next one waits for a tap.</param>
    /// <param name="name">Hides the name plate if empty.</param>
    /// <param name="onCompleteAllNeedClick">The last line waits for a tap too.</param>
    public void SetSerif(IReadOnlyList<SerifData> serifDatas, OnCompleteDelegate? onCompleteAll = null, OnCompleteDelegate? onCompleteCurrent = null, string? name = null, bool onCompleteAllNeedClick = false)
    {
        this.onCompleteAllNeedClick = onCompleteAllNeedClick;
        // Must come before the lines and callbacks are replaced: a line still being typed is
        // finished here, and its EndLine has to report to the old callbacks.
        KillSequence();
        // Copied before the Clear below, which would otherwise empty the input too if it were this
        // very list.
        SerifData[] lines = [.. serifDatas];
        this.serifDatas.Clear();
        this.serifDatas.AddRange(lines);
        Empty();
        (this.onCompleteAll, this.onCompleteCurrent) = (onCompleteAll, onCompleteCurrent);
        ShowName(name);
        (serifIndex, hasBegun) = (0, false);
    }

    /// <summary>
    /// Typing goes on and still ends in EndLine, but nobody is told.
    /// </summary>
    public void ClearCallbacks() => (onCompleteAll, onCompleteCurrent) = (null, null);
}
