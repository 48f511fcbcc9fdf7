using System;
using System.Collections.Generic;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Three challenges on the washing line. It plays what has changed since the player last looked.</summary>
public sealed partial class OrdealPopupScene : SceneRoot
{
    const int SlotCount = 3;
    const float BadgeEdges = 18;

    [Layout] List<OrdealItem> ordealItems = [];
    [Layout] ShowHideTween tryOtherButtonShowHide = null!;
    [Layout] List<ButtonBase> tryOtherButtons = [];
    [Layout] ShowHideTween bottomShowHide = null!;
    [Layout] ShowHideTween emptyShowHide = null!;
    [Layout] Image title = null!;
    [Layout] SceneObject changedMission = null!;
    [Layout] SceneObject tapHint = null!;
    [Layout] OrdealBeginnerPanel rookieComplete = null!;
    [Layout] UiRect legacyMissionCompleteBg = null!;
    [Layout] Text legacyMissionCompleteCount = null!;

    /// <summary>Lies over everything as long as it plays.</summary>
    [Layout] SceneObject hurry = null!;

    readonly List<List<OrdealUserMissionData>> datas = [[], [], []];
    Param? param;

    public enum DisplayType { List = 0, Progress = 1 }

    static OrdealMissionService Service => Services.Get<OrdealMissionService>();

    /// <param name="onClosed">Told when the popup has closed, or could not be opened; not when the player goes on to the missions.</param>
    /// <param name="missionInfo">What a battle has brought; without it the server is asked.</param>
    public static void Open(SceneManager sceneManager, DisplayType displayType, Action? onClosed, int legacyMissionCompleteCount, OrdealMissionInfo? missionInfo)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        if (missionInfo != null)
        {
            Add(missionInfo.missions, 0);
            return;
        }
        Service.Info().OnCompleted(call =>
        {
            if (call.Success) Add(call.Result.missions, call.Result.replaceableCount);
            else
            {
                wait.Dispose();
                onClosed?.Invoke();
            }
        });

        void Add(List<OrdealUserMissionData> missions, int replaceableCount) =>
            sceneManager.AddScene<OrdealPopupScene>(wait.Dispose, new Param(missions, replaceableCount, displayType, onClosed, legacyMissionCompleteCount));
    }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = (Param)sceneParam;
    }

    public override void StartScene()
    {
        base.StartScene();
        if (param == null) return;
        Setup();
        Play();
    }

    public override bool TryClose()
    {
        Close();
        return true;
    }

    protected override IEnumerable<string> GetSoundNames() => ["se_banner", "se_recovery_middle", "se_skillcard_up"];

    protected override void Format()
    {
        StopPlaying();
        Reset();
        base.Format();
    }

    void Reset()
    {
        foreach (var queue in datas) queue.Clear();
        title.Color = TweenPreset.whiteClear;
        changedMission.Active = false;
        rookieComplete.Show(false);
        foreach (var item in ordealItems) item.Clear();
        foreach (var part in new[] { tryOtherButtonShowHide, bottomShowHide, emptyShowHide }) part.HideImmediately();
    }

    void Setup()
    {
        foreach (var queue in datas) queue.Clear();
        foreach (var mission in param!.missions)
            if (mission.slot is >= 1 and <= SlotCount) datas[mission.slot - 1].Add(mission);
        for (var i = 0; i < SlotCount; i++) tryOtherButtons[i].Object.Active = param.replaceableCount >= 1 && datas[i].Count > 0;
        var isBeginner = param.missions.Exists(mission => mission.mission.type == Mission.Type.OrdealBeginner);
        rookieComplete.Show(isBeginner);
        tapHint.Active = param.displayType == DisplayType.Progress;
        changedMission.Active = param is { replaceableCount: 0, displayType: DisplayType.List } && !isBeginner;
        ShowLegacyMissionCount();
    }

    void ShowLegacyMissionCount()
    {
        var count = param!.legacyMissionCompleteCount;
        legacyMissionCompleteBg.Object.Active = count > 0;
        legacyMissionCompleteCount.Value = count.ToString(System.Globalization.CultureInfo.InvariantCulture);
        legacyMissionCompleteBg.Width = MathF.Max(legacyMissionCompleteBg.Height, legacyMissionCompleteCount.PreferredWidth + BadgeEdges);
    }

    [Layout]
    void OnClickTryOther(int index)
    {
        if (ordealItems[index].data is not { } shown) return;
        Service.Replace(shown.id, ct).OnCompleted(call =>
        {
            if (!call.Success) return;
            param = param! with { missions = call.Result.missions, replaceableCount = call.Result.replaceableCount };
            Setup();
            var wait = new ShieldObject(ShieldObject.Type.Clear);
            var leaving = new Sequence().Append(ordealItems[index].Leave());
            if (param.replaceableCount == 0) leaving.Join(tryOtherButtonShowHide.Hide());
            leaving.OnComplete(Play).OnEnd(wait.Dispose);
        });
    }

    [Layout]
    void OnClickLegacyMission()
    {
        sceneManager.RemoveScene<OrdealPopupScene>();
        if (sceneManager.GetScene<MyPageTopScene>() is { } home) home.OpenLegacyMission(home.CloseLegacyMission);
    }

    [Layout]
    void OnClickHelp() => sceneManager.ChangeScene<HelpTopScene>(new HelpTopScene.Param(MasterData.Constant.HELP_CATEGORY_ID_ORDEAL_MISSION, HelpTopScene.FromSceneType.Default, ""));

    [Layout]
    void Close()
    {
        var onClosed = param?.onClosed;
        sceneManager.RemoveScene<OrdealPopupScene>();
        onClosed?.Invoke();
    }

    public sealed record Param(List<OrdealUserMissionData> missions, int replaceableCount, DisplayType displayType, Action? onClosed, int legacyMissionCompleteCount);
}
