using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.App;
using Tour.Stops.Tutorial;

namespace Tour.Stops.Story;

/// <summary>Who skips the story that asks for his name is asked all the same.</summary>
public sealed class SkippedNameStop : Stop
{
    const string Script = """
        ％フレームロード　名前：ふたり
        ％フレーム設定　名前：1　キャラ名：レン　背景名：夕方の横丁
        ％フレーム設定　名前：2　キャラ名：カイ　背景名：夕方の横丁　向き：左
        ％初期化完了
        ＠レン
        で、あんたは？

        ＠レン
        名前は？

        ％名前入力
        """;

    public override string Name => "adventure-skipped-name";

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.Start(open: false);
        visitor.StartAsNewPlayer();
        visitor.Tap("AgreeButton");
        new Pupil(visitor).LearnUntil(TutorialUtil.AssetDownloaded);
        visitor.Await<LessonFilm>();
        visitor.WaitForScreen();
        var isOver = false;
        Managers.Get<SceneManager>().ChangeScene<StoryAdventureScene>(new StoryAdventureSceneParam(Script, isTutorial: true, () => isOver = true));
        visitor.WaitUntil(static () => World.Find<StoryAdventureScene>() != null && Visitor.IsReady("SkipButton"), "the adventure", 40);
        visitor.Wait(0.5f);
        visitor.Tap("SkipButton");
        visitor.Tap("OkButton");
        visitor.WaitUntil(static () => World.Find<HalvoInputField>() is { Object.ActiveInHierarchy: true }, "the question");
        visitor.Wait(1);
        visitor.Picture("question");
        visitor.Tap(World.Find<HalvoInputField>()!.Object);
        visitor.Type("はやて");
        visitor.Tap("OkButton");
        visitor.Wait(1);
        visitor.Tap("OkButton");
        visitor.WaitUntil(() => isOver, "the end of the story");
        if (MyUserData.Instance!.user.name != "はやて") throw new TourException($"He is called {MyUserData.Instance.user.name}.");
    }
}
