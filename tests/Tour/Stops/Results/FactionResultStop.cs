using System.Collections.Generic;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;

namespace Tour.Stops.Results;

/// <summary>A victory of the factions with everything that can be won, and a defeat; then taps at many moments, after which every number is right.</summary>
public sealed class FactionResultStop : Stop
{
    public override string Name => "results-faction";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        var win = Sample(isWin: true);
        Open(visitor, win);
        visitor.WaitUntil(static () => Aftermath.LoopingSound != null, "the counting is heard", 5);
        foreach (var (name, button) in new[] { ("score", "ScoreSkip"), ("spot", "SpotSkip"), ("mvp", "MvpSkip") })
        {
            visitor.Sheet(name, 3, Enumerable.Range(0, 6), _ => visitor.Wait(0.7f));
            visitor.Wait(2);
            visitor.Picture(name + "-end");
            visitor.Tap(button);
        }
        visitor.Sheet("reward", 4, Enumerable.Range(0, 16), _ => visitor.Wait(0.7f));
        visitor.WaitUntil(static () => Visitor.IsReady("AgainButton"), "the question");
        visitor.Wait(1);
        var others = win.roomUsers.Where(static user => user.user.id != MyUserData.Instance!.user.id).ToList();
        World.Find<BattleResultRewardBoard>()!.SetPlayAgain(others[0], true);
        World.Find<BattleResultRewardBoard>()!.SetPlayAgain(others[1], true);
        visitor.Wait(1);
        visitor.Picture("reward-end");
        World.Find<BattleResultRewardBoard>()!.SetPlayAgain(others[1], false);
        visitor.Wait(1);
        if (new[] { Key.Return, Key.Escape }.Any(static key => Managers.Get<ButtonManager>().FindByKey(key)?.Object.Name != "OkButton")) throw new TourException("Alone, both keys end it.");
        for (var frame = 5; frame < 160; frame += 31)
        {
            var isWin = frame % 2 == 0;
            Open(visitor, Sample(isWin));
            var reward = World.Find<BattleResultRewardBoard>()!;
            for (var hasBegun = false; !hasBegun || reward.isSkipable;)
            {
                for (var i = 0; i < frame; i++) visitor.Host.Step();
                hasBegun |= reward.isSkipable;
                foreach (var board in World.FindAll<SkippableBoard>()) board.OnClickSkip();
                reward.OnClickSkip();
            }
            visitor.Wait(0.6f);
            Aftermath.Check($"Taps every {frame} frames");
            if (World.FindAll<CountupScore>().FirstOrDefault(number => number.Object.ActiveInHierarchy && number.currentValue != number.afterValue && (isWin || !number.Object.Path.Contains("mvpBoard"))) is { } wrong)
                throw new TourException($"Taps every {frame} frames leave {wrong.Object.Path} at {wrong.currentValue} instead of {wrong.afterValue}.");
        }
        foreach (var (name, score) in new[] { ("idle", 0), ("second", 54) })
        {
            var plain = Sample(isWin: false);
            (plain.acquiredScore, plain.battleRewards, plain.battleMvpRewards) = (score, plain.battleRewards[..1], plain.battleMvpRewards[..1]);
            Open(visitor, plain);
            visitor.WaitUntil(() =>
            {
                foreach (var board in World.FindAll<SkippableBoard>()) board.OnClickSkip();
                visitor.Wait(0.2f);
                return Visitor.IsReady("AgainButton");
            }, "the question");
            visitor.Wait(1);
            visitor.Picture(name);
        }
    }

    public static void Open(Visitor visitor, BattlePostInfoResponse info)
    {
        var scenes = Managers.Get<SceneManager>();
        scenes.DestroyScene<BattleResultWindow>();
        visitor.Wait(0.1f);
        var isThere = false;
        scenes.AddScene<BattleResultWindow>(() => isThere = true, new BattleResultWindowParam(null!, info, null));
        visitor.WaitUntil(() => isThere, "the window");
        scenes.GetScene<BattleResultWindow>()!.Show();
    }

    public static BattlePostInfoResponse Sample(bool isWin)
    {
        var me = MyUserData.Instance!;
        var names = new[] { me.user.name, "もも屋の妹", "亀の湯三代目", "船着き場のアオ", "渡し場タロウ" };
        var users = names.Select((name, i) => new RoomUserInfoForPostBattleData
        {
            user = new() { id = i == 0 ? me.user.id : 100 + i, name = name, factionId = i < 3 ? me.user.factionId : me.user.factionId % 5 + 1 },
            mainCharacter = me.characters[i % me.characters.Count],
        }).ToList();
        UserBattleRankData low = new() { classNo = 5, label = "クラス5", requireScoreMin = 1000, requireScoreMax = 1199 }, high = new() { classNo = 4, label = "クラス4", requireScoreMin = 1200, requireScoreMax = 1499 };
        List<BattleRewardData> Rewards(int rate) =>
        [
            new() { productType = Product.Type.Coin, productNumber = 3200, amount = 1, rewardType = Halvo.Models.Data.Battle.RewardType.Win },
            .. MasterData.dropitemproducts.Take(5).Select((row, i) => new BattleRewardData
            {
                productNumber = row.productNumber, productType = row.productType, productParameters = row.productParameters, amount = 10 * rate,
                rewardType = i == 2 ? Halvo.Models.Data.Battle.RewardType.DailyOnce : i == 3 ? Halvo.Models.Data.Battle.RewardType.Rookie : Halvo.Models.Data.Battle.RewardType.Win,
            }),
        ];
        return new()
        {
            resultType = isWin ? Halvo.Models.Data.Battle.ResultType.Win : Halvo.Models.Data.Battle.ResultType.Lose,
            battleRoomScoreInfo = new()
            {
                totalScore = 11530,
                userScores = [.. Enumerable.Range(0, 3).Select(i => new BattleUserScoreForPostInfoData
                {
                    userId = users[i].user.id, totalScore = 4961 - i * 800, bondBoostScoreBonusRate = i == 0 ? 10 : null, bondBoostScore = i == 0 ? 451 : null,
                    additionalScoreBonuses = i == 1 ? [new() { type = Halvo.Models.Data.Battle.AdditionalScoreBonusType.Rookie, rate = 20 }] : [],
                    resultScoreBonusType = isWin ? Halvo.Models.Data.Battle.ResultScoreBonusType.BigWin : Halvo.Models.Data.Battle.ResultScoreBonusType.Lose, resultScoreBonus = 500,
                    categoryScores = [.. Enumerable.Range(1, 4).Select(kind => new BattleCategoryScoreData { scoreCategory = (Halvo.Models.Data.Battle.ScoreCategory)kind, score = 2860 / kind })],
                })],
            },
            mvpUser = isWin ? new() { userId = me.user.id, mvpScores = [new() { scoreCategory = Halvo.Models.Data.Battle.ScoreCategory.Attack, score = 4961 }] } : null,
            categoryMvpUsers = [.. Enumerable.Range(1, 4).Select(kind => new CategoryMvpUserData { userId = users[kind % 4].user.id, mvpScore = new() { scoreCategory = (Halvo.Models.Data.Battle.ScoreCategory)kind, score = 2860 / kind } })],
            acquiredScore = 4961, bondBoostScoreBonusRate = isWin ? 10 : null, acquiredBondBoostScore = isWin ? 451 : null, receivedMeritPoint = 320, roomUsers = users,
            spot = new() { spotId = MasterData.spots.First().id },
            situation = new() { ally = new() { factionId = me.user.factionId, score = 128430 }, opponent = new() { factionId = me.user.factionId % 5 + 1, score = 96210 } },
            acquiredMyFactionScore = 11530, acquiredOpponentFactionScore = 8740,
            battleRewards = Rewards(1), battleMvpRewards = Rewards(2),
            beforeBattleRankScore = isWin ? 1180 : 1205, afterBattleRankScore = isWin ? 1260 : 1190, beforeBattleRank = isWin ? low : high, afterBattleRank = isWin ? high : low,
        };
    }
}
