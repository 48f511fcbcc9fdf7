using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Tour.Stops.Home;

namespace Tour.Stops.Story;

/// <summary>What stories seldom use: choices, cards that introduce, effects and signs, by taps and by itself.</summary>
public sealed class CommandsStop : Stop
{
    const string Script = """
        ％フレームロード　名前：ふたり
        ％フレーム設定　名前：1　キャラ名：レン　背景名：夕方の横丁
        ％フレーム設定　名前：2　キャラ名：カイ　背景名：夕方の横丁　向き：左
        ％初期化完了
        ＠レン　表情：怒り　エモート：怒り
        どっちにする？
        ％選択肢　名前：道　A：まっすぐ行く　B：裏口から入る
        ％ジャンプ先　名前：道-A
        ここは通らない。

        ％ジャンプ先　名前：道-B
        ％キャラ紹介　名前：カイ　連合ID：1
        ％連合紹介　連合ID：2
        ＠カイ　表情：ドヤ
        どうもー。

        ％画面効果　名前：画面フラッシュ　値：2
        ％画面効果　名前：セピアマテリアル
        ％フレーム入替え　名前：1　キャラ名：ゴウ　背景名：川べり
        ＠ゴウ
        なつかしいな。

        ％画面効果　名前：デフォルトマテリアル
        ％背景表示　名前：絵・一撃
        ％前景表示　名前：ドカッ
        ％画面効果　名前：画面シェイク
        ドカッ。

        ％前景表示　名前：なし
        ％背景表示　名前：なし
        ＠なし
        おしまい。
        """;

    public override string Name => "commands";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        foreach (var isAuto in new[] { false, true })
        {
            var isOver = false;
            Managers.Get<SceneManager>().ChangeScene<StoryAdventureScene>(new StoryAdventureSceneParam(Script, false, () => isOver = true));
            visitor.WaitUntil(static () => World.Find<StoryAdventureScene>() != null && Visitor.IsReady("SkipButton"), "the adventure", 40);
            visitor.Wait(1);
            if (isAuto) visitor.Tap("AutoButton");
            for (var i = 0; i < 40 && !isOver; i++)
            {
                if (World.Find<StoryAdvUserSelectionButton>() != null)
                {
                    visitor.Wait(1);
                    visitor.Tap(568, 215);
                }
                // Whatever runs by itself needs a tap only behind its end.
                else if (!isAuto || i > 24) visitor.Tap(568, 330);
                visitor.Wait(1.3f);
                visitor.Picture($"{(isAuto ? "auto" : "tap")}{i:00}");
            }
            if (!isOver) throw new TourException(isAuto ? "by itself it does not come to its end" : "taps do not lead to its end");
            visitor.Change<StoryTopScene>(new StoryTopScene.Param(null));
            visitor.WaitForScreen();
        }
    }
}
