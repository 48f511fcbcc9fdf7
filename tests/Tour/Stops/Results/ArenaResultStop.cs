using System;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;

namespace Tour.Stops.Results;

/// <summary>Ranks that rise, fall and stay; each also cut short at several moments, and always the same rank in the end.</summary>
public sealed class ArenaResultStop : Stop
{
    static readonly (string Name, (int Code, int? Number, int Stars) Before, (int Code, int? Number, int Stars) After, int Result)[] fights =
        [("stars", (4, 3, 1), (4, 3, 3), 1), ("number", (4, 3, 3), (4, 2, 1), 1), ("letter", (4, 1, 3), (5, 5, 1), 1), ("loss", (3, 3, 2), (3, 3, 1), 2), ("fall", (3, 3, 0), (3, 4, 2), 2), ("top", (6, null, 0), (6, null, 0), 1), ("summit", (5, 1, 4), (6, null, 0), 1)];

    public override string Name => "results-arena";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        foreach (var fight in fights)
        {
            var info = Sample(fight.Before, fight.After, fight.Result);
            Open(visitor, info);
            visitor.Sheet(fight.Name, 4, Enumerable.Range(0, 12), _ => visitor.Wait(0.45f));
            for (var frame = 12; frame < 200; frame += 47)
            {
                Open(visitor, info);
                for (var i = 0; i < frame; i++) visitor.Host.Step();
                // A late tap finds the board gone; what it has shown last counts.
                var board = World.Find<ArenaResultRankBoard>(inactive: true)!;
                board.OnClickSkip();
                var lit = board.Object.GetAllBelow<ArenaRankStar>(true).Count(static star => star.Object.Active && star.Object.Find("star")!.Get<Image>()!.Enabled);
                if (fight.After.Code < 6 && lit != fight.After.Stars) throw new TourException($"{fight.Name}: cut in frame {frame}, {lit} stars are lit, not {fight.After.Stars}.");
                var bonus = board.Object.GetAllBelow<Image>().First(static image => image.Object.Name == "winningStreakBonusRoot");
                if (fight.Before.Code == 6 && bonus.Placement.LocalScale.X > 0) throw new TourException("A bonus star pops up where points are counted.");
                visitor.Wait(0.6f);
                World.Find<ArenaResultRewardBoard>()!.OnClickSkip();
                visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), $"{fight.Name}: the way on after a tap in frame {frame}");
                Aftermath.Check($"{fight.Name}: a tap in frame {frame}");
            }
        }
    }

    public static void Open(Visitor visitor, ArenaBattlePostInfoResponse info)
    {
        var scenes = Managers.Get<SceneManager>();
        scenes.DestroyScene<ArenaResultWindow>();
        visitor.Wait(0.1f);
        var isThere = false;
        scenes.AddScene<ArenaResultWindow>(() => isThere = true, new ArenaResultWindowParam(null!, info, null));
        visitor.WaitUntil(() => isThere, "the window");
        scenes.GetScene<ArenaResultWindow>()!.Show();
    }

    public static ArenaBattlePostInfoResponse Sample((int, int?, int) before, (int, int?, int) after, int result) => new()
    {
        resultType = (Halvo.Models.Data.Battle.ResultType)result, privacyType = ArenaRoom.PrivacyType.Public, seasonBattleWinCount = 1148, winningStreakBonus = result == 1 ? 1 : 0, challengeBonus = 0,
        beforeUserArenaRank = Rank(before, 120, 5200), afterUserArenaRank = Rank(after, 98, 5260),
        battleRewards = [.. MasterData.dropitemproducts.Take(4).Select(static row => new BattleRewardData { productNumber = row.productNumber, productType = row.productType, productParameters = row.productParameters, amount = row.amount, rewardType = Halvo.Models.Data.Battle.RewardType.Win }),
            new BattleRewardData { productType = Product.Type.Coin, productNumber = 600, amount = 1, rewardType = Halvo.Models.Data.Battle.RewardType.Win }],
        arenaRoomUsers = [new() { user = new() { id = MyUserData.Instance!.user.id }, mainCharacter = MyUserData.Instance.characters[0] }],
    };

    static UserArenaRankData Rank((int Code, int? Number, int Stars) rank, int place, int score) =>
        new() { rankCode = (User.ArenaRankCode)rank.Code, rankNo = rank.Number, starCount = rank.Stars, rankOfRanking = place, score = score };
}
