using System;
using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;

namespace Tour.Stops.Collection;

/// <summary>The curio shop: a treasure is put together, exchanged, and a part asked for.</summary>
public sealed class CollectionStop : Stop
{
    public override string Name => "collection";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        // The first treasure complete, the second but for one part.
        var treasures = MasterData.collections.Where(static row => row.IsOpen(Ardun.Util.DateTimeUtil.Now)).OrderBy(static row => row.sortOrder).ToList();
        foreach (var part in treasures[0].GetParts()) Give(visitor, part.itemId, 2);
        foreach (var part in treasures[1].GetParts().Skip(1)) Give(visitor, part.itemId, 1);
        Give(visitor, MasterData.Constant.STAR_PIECE_ITEM_ID, 60);
        visitor.Change<CollectionTopScene>();
        visitor.Wait(3);
        visitor.Picture("first");
        Listen(visitor, "CollectionButton");
        visitor.Picture("top");

        visitor.Tap("CollectionButton");
        visitor.Await<CollectionListScene>();
        visitor.Wait(2);
        Listen(visitor, "ModeButton");
        visitor.Wait(4);
        visitor.Picture("list");
        AskForPart(visitor);

        visitor.Tap(Row().compileButton.Object);
        visitor.Await<CollectionAssembleAnimationScene>();
        visitor.Wait(0.75f);
        visitor.Picture("gather");
        visitor.Wait(1.6f);
        visitor.Picture("whole");
        visitor.WaitUntil(static () => World.Find<CollectionAssembleAnimationScene>() == null, "the show ends");
        visitor.Wait(0.5f);
        if (UserItemData.GetHavingAmountByItemId(treasures[0].itemId) < 2) throw new TourException("There should be more than one treasure.");

        // Whatever others wish for can then be given; the exchange tells the game of it.
        foreach (var part in treasures.SelectMany(static treasure => treasure.GetParts())) Give(visitor, part.itemId, 1);
        visitor.Tap(Row().exchangeButton.Object);
        Exchange<CollectionExchangeScene>(visitor, "goods");
        while (World.Find<CollectionListScene>() == null) visitor.Tap(45, 603);
        visitor.Wait(1);

        visitor.Change<CollectionWishboardScene>();
        visitor.Wait(3);
        visitor.Picture("wishes");
        GrantWish(visitor);
        PullForMore(visitor);
        if (MasterData.collectioncardterms.FirstOrDefault(static row => row.IsOpen(Ardun.Util.DateTimeUtil.Now)) is not { } term) return;
        visitor.Change<CollectionExchangeCardScene>(new CollectionExchangeCardScene.Param(term));
        Exchange<CollectionExchangeCardScene>(visitor, "cards");
    }

    static void Give(Visitor visitor, int item, int amount) => visitor.Game!.Server!.Developer.Give(new Present(item, amount));

    sealed record Present(int productNumber, int amount) : Product
    {
        public Product.Type productType => Product.Type.Item;

        public ProductParametersData? productParameters => null;
    }

    static CollectionPartsListItem Row() => World.Find<CollectionPartsList>()!.displayedItems.OfType<CollectionPartsListItem>().First();

    /// <summary>Taps through an explanation until a button can be used.</summary>
    static void Listen(Visitor visitor, string button)
    {
        for (var i = 0; i < 40 && (Visitor.Guide.isCharacterInstantiated || !Visitor.IsReady(button)); i++)
        {
            visitor.Tap(640, 95);
            visitor.Wait(0.4f);
        }
    }

    /// <summary>A part flies to whoever wants it, and his strip drops off the board.</summary>
    static void GrantWish(Visitor visitor)
    {
        var board = World.Find<CollectionWishList>()!;
        var wish = board.displayedItems.Select(static row => row.data!.data).First(static wish => UserItemData.GetHavingAmountByItemId(wish.collectionPartsData!.itemId) > 0);
        var row = board.displayedItems.First(row => row.data!.data == wish);
        visitor.Tap(row.Object.GetAllBelow<GenericButton>().First().Object);
        visitor.Strip("given", 5, 0.12f, new Area(40, 0, 660, 400));
        visitor.WaitUntil(() => board.itemsData.All(record => record.data.data.id != wish.id), "the strip is gone");
        visitor.Wait(0.5f);
        visitor.Picture("given-after");
    }

    /// <summary>Pulled past its top, the board brings the wishes that came meanwhile.</summary>
    static void PullForMore(Visitor visitor)
    {
        var board = World.Find<CollectionWishList>()!;
        var before = board.itemsData.Count;
        visitor.Game!.Server!.Developer.MoveClock(TimeSpan.FromMinutes(1));
        board.scrollRect.VerticalPosition = 1;
        visitor.Wait(0.2f);
        visitor.Drag(400, 330, 400, 120);
        visitor.WaitUntil(() => board.itemsData.Count > before, "more wishes");
        visitor.Wait(0.5f);
        visitor.Picture("more");

        foreach (var wish in board.itemsData.Select(static record => record.data.data.id).ToList()) board.Remove(wish);
        visitor.WaitUntil(() => board.itemsData.Count > 0, "the wishes that did not fit on the board");
    }

    static void AskForPart(Visitor visitor)
    {
        visitor.Tap(World.FindAll<CollectionThumbnail>().First(static part => part.Object.ActiveInHierarchy).Object);
        visitor.WaitUntil(static () => Visitor.IsReady("RequestButton"), "the part");
        visitor.Wait(0.5f);
        visitor.Picture("part");
        visitor.Tap("RequestButton");
        visitor.WaitUntil(static () => World.Find<CollectionItemPopupScene>() == null, "the wish");
        visitor.Wait(0.5f);
        if (World.Find<CollectionListScene>()!.wishList!.Count == 0) throw new TourException("The wish is missing.");
    }

    static void Exchange<T>(Visitor visitor, string name) where T : ExchangeScene
    {
        visitor.Await<T>();
        visitor.WaitForScreen();
        visitor.Wait(2);
        visitor.Picture(name);
        visitor.Tap("ExchangeButton");
        visitor.WaitUntil(static () => Visitor.IsReady("DealButton"), "how many");
        visitor.Wait(1);
        visitor.Picture(name + "-confirm");
        visitor.Tap("DealButton");
        visitor.Await<CollectionExchangeAnimationScene>();
        visitor.Wait(2);
        visitor.Picture(name + "-deal");
        visitor.WaitUntil(static () => World.Find<CollectionExchangeAnimationScene>() == null, "the deal ends");
        visitor.Wait(1);
    }
}
