using System;
using System.Collections.Generic;
using System.IO;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Server.Tests;
using Xunit;

namespace Halvo.Tests.App;

public sealed class LinkTests : HostTest
{
    const string TeamLevel = "tutorial_unlock_team_and_cafe_level";

    readonly SceneManager scenes;

    public LinkTests()
    {
        GameLayouts.Open();
        BareScreens.Use();
        BaseScene.Start();
        scenes = Managers.Get<SceneManager>();
        var document = Json.Read<ClientDataJsonResponse>(File.ReadAllBytes(Path.Combine(SampleContent.Folder, "documents", "master.json")))!;
        document.helps.Add(new HelpData { id = 1, helpId = 7, title = "help", body = "page" });
        document.constants.RemoveAll(row => row.constantKey == TeamLevel);
        document.constants.Add(new ConstData { constantKey = TeamLevel, constantValue = 10 });
        RootService.OnReceiveClientDataJsonResponse(document);
        Frames(3);
        scenes.ChangeScene<Crossroads>();
        Wait(() => scenes.currentMainScene == typeof(Crossroads) && !scenes.isChanging);
    }

    static HalvoSceneChanger Links => HalvoSceneChanger.Instance;

    static GeneralPopupManager Popups => Managers.Get<GeneralPopupManager>();

    [Theory]
    [InlineData("Halvo.FriendScene?request?more", typeof(FriendScene), "SceneParam { tab = Request }")]
    [InlineData("Halvo.CollectionListScene?5", typeof(CollectionTopScene), "Param { fromScene = Halvo.Tests.App.Crossroads, fromSceneParam =  }")]
    public void LinkOpensItsScreenWithWhatItAsksFor(string link, Type screen, string parameter)
    {
        Links.OpenLink(link, null, null);
        Wait(() => scenes.currentMainScene == screen && !scenes.isChanging);
        scenes.ChangeScene<Crossroads>();
        Wait(() => scenes.currentMainScene == typeof(Crossroads));
        Assert.Equal(parameter, scenes.previousMainSceneParam?.ToString());
        // Without their layouts the screens open, but miss their parts.
        Errors.RemoveAll(static error => error.StartsWith(nameof(NullReferenceException), StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("Halvo.HelpTopScene?seven", "エラー", "ヘルプの指定に誤りがあります。")]
    [InlineData("Halvo.HelpTopScene?8", "エラー", "指定されたヘルプは存在しません。")]
    [InlineData("Halvo.SNSMailEditPopupWindow?nobody", "エラー", "指定されたユーザは存在しません。")]
    [InlineData("Halvo.CafeTopScene", "チュートリアル", "まだ開放されていない機能です\nいずれかのキャラを\n【レベル10以上】にすると開放")]
    public void LinkThatCannotBeFollowedSaysWhy(string link, string title, string message)
    {
        Links.OpenLink(link, null, null);
        Wait(() => Popups.popupCount == 1);
        Assert.Equal((title, message), (Popups.tailPopup!.Title, Popups.tailPopup!.Message));
        Assert.Equal(typeof(Crossroads), scenes.currentMainScene);
    }

    [Fact]
    public void LockHoldsScreensAndPagesBackUntilItIsLifted()
    {
        var opened = new List<string>();
        Browser.Opened += opened.Add;
        Links.SetChangeable(false, "", "", null, null);
        Links.OpenURL("https://example.com/a");
        Links.OpenLink("<url>https://example.com/b</url>", null, null);
        Links.OpenLink("<url>file:///etc/passwd</url>", null, null);
        Assert.Equal(["https://example.com/b"], opened);
        Wait(() => Popups.popupCount == 1);
        Assert.Equal("ダウンロード中", Popups.tailPopup!.Title);
        Links.SetChangeable(true, "", "", null, null);
        Wait(() => Popups.popupCount == 0);
        Links.OpenURL("https://example.com/a");
        Assert.Equal(2, opened.Count);
    }
}
