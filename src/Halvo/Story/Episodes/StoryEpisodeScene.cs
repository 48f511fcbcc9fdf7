using System;
using System.Collections.Generic;
using Ardun;
using Engine;

namespace Halvo;

/// <summary>The episodes of one story line. A label with a hero stands at the left.</summary>
public abstract class StoryEpisodeScene : StoryScene
{
    const float Outside = -500;

    /// <summary>The outline at its left stays beyond the edge of the screen.</summary>
    const float Inside = -8;

    const double SlideSeconds = 4 * Const.spf;

    [Layout] protected StoryEpisodeList list = null!;
    [Layout] protected SceneObject itemTemplate = null!;
    [Layout] UiRect label = null!;

    protected void Fill(IEnumerable<StoryEpisodeListData> episodes, int? around)
    {
        list.ClearData();
        list.Append(episodes);
        var index = -1;
        for (var i = 0; i < list.itemsData.Count; i++)
            if (list.itemsData[i].data.id == around) index = i;
        list.ShowAround(index);
    }

    protected override void PutAway()
    {
        Tweens.Kill(label);
        label.X = Outside;
        list.PutAway();
    }

    protected override Sequence SlideIn()
    {
        Tweens.Kill(label);
        return new Sequence().Append(label.MoveXTo(Inside, SlideSeconds)).Join(list.SlideIn());
    }

    protected override Sequence SlideOut() => new Sequence().Append(label.MoveXTo(Outside, SlideSeconds)).Join(list.SlideOut());

    /// <summary>The chosen episode leaves last.</summary>
    protected void Open(StoryEpisodeListData chosen, Operation? question, Action go) => Leave(
        new Sequence().Append(label.MoveXTo(Outside, SlideSeconds)).Join(list.SlideOut(row => row != chosen)).Append(list.SlideOut(row => row == chosen)), question, go);
}
