using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// What has changed is played in passes: each slot shows the next of its missions, new ones come in, progress blinks, and what is
/// completed gets its stamp and makes room for the next one.
/// </summary>
public sealed partial class OrdealPopupScene
{
    const double Frame = Const.spf;

    /// <summary>For somebody who reads slowly.</summary>
    const double SecondsALetter = 4;

    Routine? play;
    Sequence? running;

    void Play()
    {
        StopPlaying();
        hurry.Active = true;
        play = StartRoutine(CoPlay());
    }

    void StopPlaying()
    {
        play?.Stop();
        (play, running) = (null, null);
        hurry.Active = false;
    }

    /// <summary>Nobody has to watch.</summary>
    [Layout] void OnClickHurry() => running?.Finish(callbacks: true);

    IEnumerator CoPlay()
    {
        if (title.Color.A < 1) yield return Await(new Sequence().Wait(8 * Frame).Append(title.FadeTo(1, 8 * Frame)));
        var beginners = datas.Select(queue => queue.FirstOrDefault()).Where(mission => mission?.mission.type == Mission.Type.OrdealBeginner).ToList();
        var isSetComplete = beginners.Count > 0 && beginners.TrueForAll(mission => mission!.progressStatus == Mission.ProgressStatus.Completed);
        for (var position = 0; position == 0 || datas.Exists(queue => queue.Count > position); position++)
        {
            yield return Await(PlayPass(TakeMissions(position)));
        }
        if (isSetComplete) yield return Await(rookieComplete.Complete(TimeToRead(1)));
        yield return Await(PlayEnd());
        hurry.Active = false;
        if (param!.displayType == DisplayType.Progress) Close();
    }

    IEnumerator Await(Sequence sequence)
    {
        running = sequence;
        var isOver = false;
        sequence.OnEnd(() => isOver = true);
        while (!isOver) yield return null;
    }

    /// <returns>The slots that have something to tell in this pass; the others only hang there.</returns>
    List<OrdealItem> TakeMissions(int position)
    {
        List<OrdealItem> taking = [];
        for (var i = 0; i < SlotCount; i++)
        {
            var (item, queue) = (ordealItems[i], datas[i]);
            if (queue.Count == 0) item.Clear();
            if (position >= queue.Count) continue;
            if (item.data?.id == queue[position].id) item.Refresh(queue[position]);
            else item.SetData(param!.displayType, queue[position]);
            taking.Add(item);
        }
        return taking;
    }

    /// <summary>What a battle has changed goes by itself: it stays as long as it takes to read, or until a tap.</summary>
    double TimeToRead(int letters) => param!.displayType == DisplayType.Progress ? SecondsALetter * letters : 0;

    Sequence PlayPass(List<OrdealItem> shown)
    {
        var pass = new Sequence();
        foreach (var item in shown.Where(item => !item.data!.isNew)) pass.Insert(0, item.FadeIn());
        pass.Wait(8 * Frame);

        var fresh = shown.FindAll(item => item.data!.isNew);
        foreach (var item in fresh) pass.Call(() => BaseScene.PlaySe("se_banner")).Append(item.PegOn());
        if (fresh.Count > 0) pass.Wait(16 * Frame);

        var progressed = shown.FindAll(item => item.data!.progressStatus != Mission.ProgressStatus.Normal);
        foreach (var (i, item) in progressed.Index())
        {
            if (i > 0) pass.Join(item.ProgressUpdate());
            else pass.Call(PlayProgressUpdateSe).Append(item.ProgressUpdate());
        }
        if (progressed.Count > 0) pass.Wait(8 * Frame);

        var completed = shown.FindAll(item => item.data!.progressStatus == Mission.ProgressStatus.Completed);
        var (start, reading) = (pass.End, TimeToRead(completed.Count));
        foreach (var (i, item) in completed.Index())
        {
            if (i == 0) pass.Call(() => BaseScene.PlaySe("se_skillcard_up"));
            pass.Insert(start + 4 * i * Frame, item.Complete(reading));
        }
        if (completed.Count > 0) pass.Wait((4 * completed.Count + 8) * Frame);
        return pass;
    }

    Sequence PlayEnd()
    {
        var isAllDone = param!.missions.TrueForAll(mission => mission.progressStatus == Mission.ProgressStatus.Completed);
        changedMission.Active = param.replaceableCount == 0 && !isAllDone && !rookieComplete.Object.Active && param.displayType == DisplayType.List;
        var end = new Sequence().Wait(2 * Frame);
        var news = ordealItems.Count(static item => item.data is { isNew: true } or { progressStatus: not Mission.ProgressStatus.Normal });
        if (param.displayType == DisplayType.Progress) return end.Wait(24 * Frame + TimeToRead(news));
        end.Append(bottomShowHide.Show());
        if (param.replaceableCount > 0 && !isAllDone) end.Join(tryOtherButtonShowHide.Show());
        if (isAllDone) end.Join(emptyShowHide.Show());
        return end;
    }

    static void PlayProgressUpdateSe()
    {
        for (var i = 0; i < 3; i++) BaseScene.PlaySe("se_recovery_middle", stopSame: false, delay: (float)(4 * i * Frame));
    }
}
