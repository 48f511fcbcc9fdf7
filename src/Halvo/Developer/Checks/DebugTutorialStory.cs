using System.Globalization;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>What the lessons tell each faction's newcomers.</summary>
public sealed class DebugTutorialStory : DebugCheckAssetPanel
{
    [Layout] SceneObject bgButtonRoot = null!;
    [Layout] DebugCheckAssetButton bgButtonTemplate = null!;

    public override DebugType type => DebugType.TutorialStory;

    protected override void Initialize()
    {
        foreach (var faction in MasterData.factions)
        {
            var id = MasterData.Constant.TUTORIAL_UNION_SCRIPT_MASTER_HEAD_ID + faction.id;
            SceneObject.Instantiate(bgButtonTemplate, bgButtonRoot).Set(id.ToString(CultureInfo.InvariantCulture), id, OnClickTutorialStory);
        }
    }

    void OnClickTutorialStory(object? value)
    {
        var id = (int)value!;
        Services.Get<AdventureService>().ScriptInfo(id).OnCompleted(info =>
        {
            if (!info.Success) return;
            var wait = new ShieldObject(ShieldObject.Type.Clear);
            StorySceneUtil.FetchAdvScript(id).OnCompleted(script =>
            {
                wait.Dispose();
                if (script.Success) sceneManager.ChangeScene<StoryAdventureScene>(new StoryAdventureSceneParam(script.Result!, false, () => sceneManager.ChangeScene<MyPageScene>()));
            });
        });
    }
}
