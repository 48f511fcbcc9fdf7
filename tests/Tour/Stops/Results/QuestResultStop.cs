using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;

namespace Tour.Stops.Results;

/// <summary>A won quest with two new stars and all goals reached, then the same cut short at every moment.</summary>
public sealed class QuestResultStop : Stop
{
    public override string Name => "results-quest";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        Open(visitor, Sample());
        visitor.Sheet("show", 4, Enumerable.Range(0, 16), _ => visitor.Wait(0.3f));
        visitor.WaitUntil(() => Visitor.IsReady("OkButton"), "the ways on");
        visitor.Wait(1.5f);
        visitor.Picture("end");
        ReadWhatDidNotFit(visitor);
        for (var frame = 0; frame < 200; frame += 13)
        {
            Managers.Get<SceneManager>().DestroyScene<BattlePveResultWindow>();
            visitor.Wait(0.1f);
            Open(visitor, Sample());
            for (var i = 0; i < frame; i++) visitor.Host.Step();
            visitor.Tap(568, 320);
            visitor.WaitUntil(() => Visitor.IsReady("OkButton"), $"the ways on after a tap in frame {frame}");
            visitor.Wait(0.5f);
            Aftermath.Check($"A tap in frame {frame}");
            var list = World.Find<BattleResultItemList>()!;
            var numbers = World.FindAll<CountupScore>().Where(static number => number.Object.ActiveInHierarchy);
            if (numbers.Any(static number => number.currentValue != number.afterValue) || list.itemsData.Any(static item => !item.data.isOpen))
                throw new TourException($"A tap in frame {frame} left something behind.");
        }
    }

    /// <summary>One tap closes the message.</summary>
    static void ReadWhatDidNotFit(Visitor visitor)
    {
        Managers.Get<SceneManager>().DestroyScene<BattlePveResultWindow>();
        visitor.Wait(0.1f);
        var result = Sample();
        result.gotDropItems[0].isOverflow = true;
        Open(visitor, result);
        var popups = Managers.Get<GeneralPopupManager>();
        visitor.WaitUntil(() => popups.popupCount > 0, "what did not fit");
        visitor.Wait(1);
        visitor.Picture("overflow");
        visitor.Tap(popups.tailPopup!.Object.GetAllBelow<ButtonBase>(inactive: false).First(static button => button.Object.Name == "OkButton").Object);
        visitor.Wait(1);
        if (popups.popupCount > 0) throw new TourException("The message stays after a tap on OK.");
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the ways on after the message");
    }

    public static void Open(Visitor visitor, PveInfoResultResponse result)
    {
        Managers.Get<SceneManager>().AddScene<BattlePveResultWindow>(null, new BattlePveResultWindowParam(1, 201, result, null, null, null));
        visitor.Await<BattlePveResultWindow>();
        visitor.WaitUntil(static () => World.Find<StoryResultBase>() is { param: not null }, "the sign");
    }

    public static PveInfoResultResponse Sample() => new()
    {
        isFirstClear = true, gotCoin = 1850, gotCommonSoul = 24,
        challengesClearInfo = new() { firstChallenge = new(true, false), secondChallenge = new(true, true), thirdChallenge = new(true, true) },
        gotDropItems = [.. MasterData.dropitemproducts.Take(9).Select(static (row, i) => new DroppedProductData
        {
            productNumber = row.productNumber, productType = row.productType, productParameters = row.productParameters, amount = row.amount,
            dropItemType = i % 3 == 0 ? Halvo.Models.Data.Battle.DropItemType.Rare : Halvo.Models.Data.Battle.DropItemType.Normal,
        })],
    };
}
