using System.Collections;
using System.Collections.Generic;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Short news, one after the other. When all have been shown it asks for newer ones.</summary>
public sealed class QuickAnnouncementController : BaseScript
{
    const float ItemWidth = 490, ShownSeconds = 3;

    static readonly WaitSeconds shown = new(ShownSeconds);

    readonly Queue<FactionQuickAnnouncementData> _datas = [];

    [Layout] UiRect itemRoot = null!;
    [Layout] QuickAnnouncementItem itemA = null!;
    [Layout] QuickAnnouncementItem itemB = null!;
    [Layout] SceneObject itemEmpty = null!;

    FactionTopScene? _scene;

    public void Initialize(FactionTopScene scene, IEnumerable<FactionQuickAnnouncementData>? announcements)
    {
        _scene = scene;
        Fill(announcements);
        var hasAny = _datas.TryDequeue(out var first);
        itemRoot.Object.Active = hasAny;
        itemEmpty.Active = !hasAny;
        if (hasAny) itemA.Setup(first!);
    }

    protected override void Init()
    {
        base.Init();
        itemRoot.X = 0;
        StartRoutine(CoUpdate());
    }

    /// <summary>A copy: the answer belongs to all.</summary>
    void Fill(IEnumerable<FactionQuickAnnouncementData>? announcements)
    {
        _datas.Clear();
        foreach (var announcement in announcements ?? []) _datas.Enqueue(announcement);
    }

    IEnumerator CoUpdate()
    {
        while (true)
        {
            yield return shown;
            if (_scene is not { isDisplayQuickAnnouncement: true }) continue;
            if (_datas.Count == 0)
            {
                var fetch = Services.Get<FactionService>().QuickAnnouncementList();
                while (!fetch.IsCompleted) yield return null;
                if (fetch.Success) Fill(fetch.Result.quickAnnouncements);
            }
            if (_datas.TryDequeue(out var next)) yield return Slide(next).Ended;
            else
            {
                itemRoot.Object.Active = false;
                itemEmpty.Active = true;
                yield return new WaitSeconds(MasterData.Constant.API_POLLING_INTERVAL_QUICK_ANNOUNCEMENT);
            }
        }
    }

    Tween Slide(FactionQuickAnnouncementData next)
    {
        itemRoot.Object.Active = true;
        itemEmpty.Active = false;
        itemB.Setup(next);
        return itemRoot.MoveXTo(-ItemWidth, 0.2).Ease(Ease.InOutQuad).OnComplete(() =>
        {
            (itemA, itemB) = (itemB, itemA);
            (itemRoot.X, itemA.Rect.X, itemB.Rect.X) = (0, 0, ItemWidth);
        });
    }
}
