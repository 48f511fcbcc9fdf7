using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;
using static Halvo.BattleTutorialTaskProceedTurn.CountType;

namespace Halvo;

/// <summary>What each lesson says and waits for.</summary>
public static class BattleTutorialArrangement
{
    public const int AVATAR_ID_LEADER = 11001, AVATAR_ID_DEFENDER = 23001, AVATAR_ID_ALLY = 32001, AVATAR_ID_ENEMY_MEDIUM = 901005;

    public static List<BattleTutorialTaskData> GenerateMainTasks(BattleTutorialManager.Scenario scenario, BattleGameMaster? gameMaster) => scenario switch
    {
        BattleTutorialManager.Scenario.Zeroth => [Say(AVATAR_ID_LEADER, "よし、いくぞ !")],
        BattleTutorialManager.Scenario.First => First(gameMaster!),
        BattleTutorialManager.Scenario.Second => Second(gameMaster!),
        BattleTutorialManager.Scenario.Fourth => Fourth(gameMaster!),
        BattleTutorialManager.Scenario.Second_First => Automatic(),
        BattleTutorialManager.Scenario.Second_Sixth => Pins(gameMaster!),
        _ => throw new ArgumentOutOfRangeException(nameof(scenario)),
    };

    /// <summary>What a lesson teaches beside its course. None of them does yet.</summary>
    public static List<BattleTutorialTaskData> GenerateOptionalTasks(BattleTutorialManager.Scenario scenario) =>
        Enum.IsDefined(scenario) ? [] : throw new ArgumentOutOfRangeException(nameof(scenario));

    /// <summary>The free square beside an enemy that lies in the column nearest to the player, and that enemy.</summary>
    public static bool FindCellNearEnemy(out IntVector2 bestPosition, out BattleCoreCharacter? bestEnemy, BattleGameMaster gameMaster)
    {
        (bestPosition, bestEnemy) = (default, null);
        var (best, logic) = (int.MaxValue, gameMaster.logic);
        foreach (var candidate in logic.enemyTeam!.GetActiveCharacters())
        {
            var (ex, ey) = (candidate.position.x, candidate.position.y);
            foreach (var x in new[] { ex - 1, ex + 1 })
            {
                if (!logic.IsInStage(x, ey) || logic.CharacterExistsByPosition(x, ey)) continue;
                var distance = Math.Abs(x - logic.myCharacter!.position.x);
                if (distance < best) (best, bestPosition, bestEnemy) = (distance, new IntVector2(x, ey), candidate);
                break;
            }
        }
        DebugUtil.Assert(bestEnemy != null, "敵の隣に空白のマスがなかった");
        return bestEnemy != null;
    }

    static List<BattleTutorialTaskData> First(BattleGameMaster master)
    {
        if (!FindCellNearEnemy(out var cell, out var enemy, master)) return SkipLesson();
        var square = new Cell(cell.x, cell.y, master.stageScene.camera3d);
        return
        [
            new BattleTutorialTaskBattleStart(),
            new BattleTutorialTaskProceedTurn(Turn, 1),
            new BattleTutorialTaskViewDirection(new BattleTutorialDirection("ここを<color=#00ffbd>タップ</color>して<color=#00ffbd>移動</color>だ !", AVATAR_ID_LEADER, square, TutorialHand.Direction.DownRight)),
            new BattleTutorialTaskFillMoveGauge(),
            new BattleTutorialTaskWillMove(cell.x, cell.y),
            new BattleTutorialTaskDidMove(cell.x, cell.y),
            Say(AVATAR_ID_LEADER, "よし、<color=#f5b100>スキルカード</color>を使って攻撃だ !"),
            new BattleTutorialTaskSelectCard(null),
            new BattleTutorialTaskSelectTarget(null, enemy!),
            new BattleTutorialTaskInvokeSkill(null, enemy!),
            new BattleTutorialTaskKnockOutCharacter(enemy!),
            Say(AVATAR_ID_LEADER, "たいしたことねぇな。", "もう<color=#f5b100>スキル</color>は使えないな。\nターン終了するか。"),
            new BattleTutorialTaskClickButton(BattleTutorialTaskClickButton.ButtonType.TurnEnd),
            new BattleTutorialTaskProceedTurn(Turn, 2),
            new BattleTutorialTaskViewDirection(new BattleTutorialDirection(
                "ターン経過で<color=#f5b100>AP</color>が回復したな。\nこれでまた<color=#f5b100>スキル</color>が使えるぜ。一気にいくぞ !", AVATAR_ID_LEADER, master.actionButtonWindow.focusableAp)),
        ];
    }

    static List<BattleTutorialTaskData> Second(BattleGameMaster master) =>
    [
        new BattleTutorialTaskBattleStart(),
        new BattleTutorialTaskProceedTurn(Turn, 1, enableUiWhenDone: true, enableTurnEndWhenDone: true, enableAiPauseWhenDone: true),
        new BattleTutorialTaskViewDirection(new BattleTutorialDirection("守備役の<color=#f5b100>横マス</color>にいる敵を倒そう。", AVATAR_ID_LEADER) { answeringNpcId = AVATAR_ID_DEFENDER }),
        new BattleTutorialTaskInvokeAdditionalAttack(),
        Say(AVATAR_ID_DEFENDER, "うまく連携が決まったな !",
            "敵の<color=#f5b100>横マス</color>に味方がいるときに<color=#00ffbd>攻撃</color>すると\n<color=#f5b100>追撃</color>が発生だ。さらにダメージを与えるぜ。",
            "さ、こいつもサクッと倒してやるか !"),
        new BattleTutorialTaskProceedTurn(Wave, 2),
        Say(AVATAR_ID_ALLY, "まだいるのね...どんどんいきましょ !"),
        new BattleTutorialTaskFillBrustGauge(preventUntilWave: 2),
        new BattleTutorialTaskViewDirection(
            new BattleTutorialDirection("今の攻撃で<color=#f5b100>バーストゲージ</color>がたまったね !\n<color=#f5b100>チェインバースト</color>を<color=#00ffbd>発動</color>できるよ !", AVATAR_ID_ALLY),
            new BattleTutorialDirection("<color=#f5b100>チェインバースト中</color>は一時的に<color=#f5b100>AP</color>が増えるんだ。\nスキルをたくさん<color=#00ffbd>発動</color>できるよ !", AVATAR_ID_ALLY),
            new BattleTutorialDirection("<color=#f5b100>バーストゲージ</color>を<color=#00ffbd>タップ</color>で<color=#00ffbd>発動</color>だ !", AVATAR_ID_DEFENDER, master.actionButtonWindow.focusableChainButton, TutorialHand.Direction.UpRight)),
        new BattleTutorialTaskClickButton(BattleTutorialTaskClickButton.ButtonType.Brust),
    ];

    static List<BattleTutorialTaskData> Fourth(BattleGameMaster master)
    {
        if (!FindCellNearEnemy(out _, out var enemy, master)) return SkipLesson();
        var skill = MasterData.Constant.TUTORIAL_SKILL_ID;
        return
        [
            new BattleTutorialTaskBattleStart(),
            new BattleTutorialTaskProceedTurn(Turn, 1),
            Say(AVATAR_ID_LEADER, "そんじゃあ新しい<color=#f5b100>スキル</color>とやらを使ってみるか。"),
            new BattleTutorialTaskSelectCard(skill),
            new BattleTutorialTaskSelectTarget(skill, enemy!),
            new BattleTutorialTaskInvokeSkill(skill, enemy!),
            new BattleTutorialTaskKnockOutCharacter(enemy!),
            Say(AVATAR_ID_LEADER, "なかなか強ぇじゃねぇか !"),
            new BattleTutorialTaskProceedTurn(Wave, 2, enableTurnEndWhenDone: true),
            new BattleTutorialTaskViewDirection(
                new BattleTutorialDirection("少しはマシそうなやつが現れたな。", AVATAR_ID_LEADER),
                new BattleTutorialDirection("オレの持ち味は<color=#f5b100>耐久力</color>だ !\nあんな奴の攻撃なんか効かねぇよ。", AVATAR_ID_DEFENDER),
                new BattleTutorialDirection("アタシは<color=#f5b100>遠距離攻撃</color>ができるよ !\nみんなの後ろから攻撃するわ !", AVATAR_ID_ALLY)),
        ];
    }

    static List<BattleTutorialTaskData> Automatic() =>
    [
        new BattleTutorialTaskBattleStart(),
        new BattleTutorialTaskProceedTurn(Turn, 1),
        Say(AVATAR_ID_LEADER, "ここで戦闘を<color=#00ffbd>オート</color>にすることができる。\n手っ取り早く倒せるな。"),
        new BattleTutorialTaskClickButton(BattleTutorialTaskClickButton.ButtonType.Auto),
    ];

    static List<BattleTutorialTaskData> Pins(BattleGameMaster master) =>
    [
        new BattleTutorialTaskBattleStart(),
        new BattleTutorialTaskProceedTurn(Turn, 1, enableUiWhenDone: true, enableTurnEndWhenDone: true),
        new BattleTutorialTaskAttackWarning(),
        new BattleTutorialTaskViewDirection(
            new BattleTutorialDirection("嫌な予感がするな。\nこの<color=#f5b100>赤枠</color>から出よう。", AVATAR_ID_LEADER),
            new BattleTutorialDirection("この<color=#f5b100>ピン</color>を<color=#f5b100>マス</color>に<color=#00ffbd>ドラッグ</color>すると、\n仲間がその<color=#f5b100>マス</color>に移動するぞ。", AVATAR_ID_LEADER,
                master.actionButtonWindow.GetFocusableNaviIcons(), master.actionButtonWindow.GetFocusableFaceIcons()),
            new BattleTutorialDirection("うまく使って敵の攻撃を避けるんだ !", AVATAR_ID_LEADER)),
        new BattleTutorialTaskPutNavi(),
    ];

    static BattleTutorialTaskViewDirection Say(int npcId, params string[] lines) => new(Array.ConvertAll(lines, line => new BattleTutorialDirection(line, npcId)));

    static List<BattleTutorialTaskData> SkipLesson()
    {
        Debug.LogError("チュートリアルにあうステージではないので、チュートリアルスキップします");
        return [];
    }

    /// <summary>A square of the board that a hand can point at.</summary>
    public sealed class Cell(int x, int y, Camera camera3d) : IFocusable
    {
        public int x { get; } = x;

        public int y { get; } = y;

        public bool isFocusable => true;

        public float GetFocusDiameter() => 100;

        public Vector3 GetFocusCenter() => BattleUtil.ToWorldPosition(x, y);

        public Vector2 GetScreenPoint()
        {
            var point = camera3d.WorldToScreen(GetFocusCenter());
            return new(point.X, point.Y);
        }

        public void OnHighlight() { }

        public void OnUnhighlight() { }
    }
}
