using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;

namespace Tour.Stops.Story;

/// <summary>Frames are used again: nothing of who was in them before stays, and whoever comes shows what the script says of him. On the last page the story can still be skipped.</summary>
public sealed class ComicFramesStop : Stop
{
    const string Script = """
        ％フレームロード　名前：ふたり
        ％フレーム設定　名前：1　キャラ名：レン　背景名：夕方の横丁
        ％フレーム設定　名前：2　キャラ名：カイ　背景名：夕方の横丁　向き：左
        ％初期化完了
        ＠レン
        いち。

        ％フレーム入替え　名前：1　キャラ名：ゴウ　背景名：川べり
        ＠ゴウ　表情：怒り
        に。

        ％フレーム入替え　名前：1　背景名：川べり
        ＠カイ
        さん。

        ％キャラ表示　名前：カイ　表示：非表示
        ％フレームロード　名前：ふたり
        ％フレーム設定　名前：1　キャラ名：レン　背景名：夕方の横丁
        ％フレーム設定　名前：2　キャラ名：モモ　背景名：夕方の横丁　向き：左
        ％背景表示　名前：なし
        ＠レン
        よん。
        """;

    public override string Name => "adventure-frames";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        var isOver = false;
        Managers.Get<SceneManager>().ChangeScene<StoryAdventureScene>(new StoryAdventureSceneParam(Script, false, () => isOver = true));
        visitor.WaitUntil(static () => World.Find<StoryAdventureScene>() != null && Visitor.IsReady("SkipButton"), "the adventure", 40);
        Expect("レン カイ");
        foreach (var people in new[] { "ゴウ! カイ", "カイ", "レン モモ" })
        {
            visitor.Tap(568, 330);
            Expect(people);
        }
        visitor.Tap("SkipButton");
        visitor.Tap("OkButton");
        visitor.WaitUntil(() => isOver, "the end of the story");

        // With "!" who makes a face.
        void Expect(string people)
        {
            visitor.WaitUntil(() => Seen() == people, people);
            visitor.Wait(1.5f);
            visitor.Picture(people.Split(' ')[^1] + people.Length);
            if (Seen() is var seen && seen != people) throw new TourException($"{people} should be seen, not {seen}.");
        }
    }

    static string Seen() => string.Join(' ', World.FindAll<StoryAdvFrame>().Where(static frame => frame.data != null).OrderBy(static frame => frame.data!.place.centerX).Select(Describe).Where(static name => name != ""));

    static string Describe(StoryAdvFrame frame)
    {
        var portrait = frame.Object.GetBelow<CharacterImage>()!;
        if (portrait.Object.GetAbove<CanvasGroup>()!.Alpha == 0) return "";
        // In the middle of a blink every face has eyes of its own.
        portrait.SetEyeType(CharacterImageBase.EyeType.Open);
        return NpcData.GetName(portrait.npc!.id) + (portrait.graphic.Object.Find("Eye")!.Get<Image>()!.Enabled ? "!" : "");
    }
}
