using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>To which event a challenge belongs, and how long that lasts.</summary>
public sealed class OrdealSubTitle : BaseScript, IUiComponent
{
    const float Edges = 56, Widest = 280;
    const int MostLetters = 11;

    [Layout] Text subTitle = null!;
    [Layout] Text remainTime = null!;

    public void Show(OrdealUserMissionData mission)
    {
        Countdown.Stop(remainTime);
        var shown = mission.mission.type == Mission.Type.OrdealEvent && mission.eventId is { } id ? EventMasterData.Get(id) : null;
        if (mission.mission.type == Mission.Type.OrdealEvent && shown == null) Debug.LogWarning($"eventId:{mission.eventId}のイベントが見つからないよ");
        var text = mission.mission.type == Mission.Type.OrdealBeginner ? "新人ミッション" : shown?.name;
        Object.Active = text != null;
        if (text == null) return;
        remainTime.Value = "";
        subTitle.Value = text;
        if (subTitle.PreferredWidth + Edges > Widest) subTitle.Value = text[..Math.Min(text.Length, MostLetters)] + "…";
        Rect.Width = MathF.Min(Widest, subTitle.PreferredWidth + Edges);
        (Rect.Height, Rect.Y, subTitle.Rect.Y) = shown == null ? (36, 12, 1) : (56, 20, 10);
        if (shown != null) Countdown.Run(remainTime, shown.endAt, Tell, showsSeconds: true);
    }

    void Tell(TimeSpan left) => remainTime.Value = "あと" + Part(left.Days, "日") + Part(left.Hours, "時間") + Part(left.Minutes, "分") + left.Seconds + "秒";

    static string Part(int number, string unit) => number > 0 ? number + unit : "";
}
