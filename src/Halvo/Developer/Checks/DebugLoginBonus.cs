using System.Collections.Generic;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Shows the presents of a login as often as one likes. Nothing is received.</summary>
public sealed class DebugLoginBonus : DebugCheckAssetPanel
{
    [Layout] List<TextAsset> textAssets = [];
    [Layout] SceneObject itemRoot = null!;
    [Layout] DebugCheckAssetButtons itemButtonTemplate = null!;

    public override DebugType type => DebugType.LoginBonus;

    protected override void Initialize()
    {
        foreach (var file in textAssets)
        {
            var data = Json.Read<LoginBonusDebugData>(file.Text)!;
            var buttons = SceneObject.Instantiate(itemButtonTemplate, itemRoot).buttons;
            buttons[0].Set(data.title, data, OnClickTitleButton);
            buttons[1].Set("編集", file, OnClickEditButton);
        }
    }

    void OnClickTitleButton(object? value)
    {
        var data = (LoginBonusDebugData)value!;
        Services.Get<UserService>().Mypage(MyUserData.LoadCharacterHistory(MyUserData.CharacterDeckHistoryKey.LastUse)).OnCompleted(home =>
        {
            if (home.Success) sceneManager.ChangeScene<LoginBonusScene>(new LoginBonusSceneParam(home.Result!, new LoginBonusListData(data.loginBonusList), false));
        });
    }

    /// <summary>The texts are changed where they lie.</summary>
    static void OnClickEditButton(object? value) => _ = (TextAsset)value!;

    [JsonObject(JsonNames.SnakeCase)]
    public sealed class LoginBonusDebugData
    {
        public string title { get; set; } = "";

        public List<LoginBonusData> loginBonusList { get; set; } = [];
    }
}
