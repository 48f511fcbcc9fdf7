using System;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.World;
using Halvo.Server;
using Tour.Stops.Battle;
using Moment = Halvo.Server.Stage;
using World = Engine.World;

namespace Tour.Trouble;

static class Errands
{
    static SceneManager Scenes => Managers.Get<SceneManager>();

    public static readonly Errand[] All =
    [
        new("cards", Rich, "GachaButton", "CardButton", "DrawButton", "OkButton", Seen<GachaSkillAnimationScene>(), "SkipAllButton", Shelf),
        new("gear", Rich, "GachaButton", "GearButton", "nextButton", "nextButton", "DrawManyButton", "OkButton", Seen<GachaGearAnimationScene>(), "SkipButton"),
        new("stones", null, Screen<ShopTopScene>(), "StoneDoor/DoorButton", Perhaps("Age3Button", "BuyButton"), "BuyButton", Pay, "ResultOkButton"),
        new("coins", Rich, Screen<ShopTopScene>(), "CoinDoor/DoorButton", "ExchangeButton", "ExchangeOkButton", "ResultOkButton"),
        new("sale", null, Screen<EquipItemListScene>(), "SellButton", Touch(100, 260), Touch(233, 260), "SellAllButton", "OkButton", Perhaps("OkButton", "CloseButton"), "CloseButton"),
        new("forge", null, Screen<EquipItemListScene>(), new("forge", static () => Visitor.IsReady("SellButton"), static _ => BattleItemDetailPopupScene.OnPopupClickEnhance(MyUserData.Instance!.userBattleItems.First(static item => !item.IsMaxLevel()))),
            "FirePlace0", Touch(410, 222), Touch(538, 222), "FireButton", "EnhanceButton", Perhaps("OkButton", "FirePlace0"), "FirePlace0"),
        new("presents", Post, "PresentButton", "ReceiveAllButton", "OkButton"),
        new("missions", static visitor => Array.ForEach(Enum.GetValues<WorldCounter>(), counter => visitor.Game!.Server!.Developer.Count(counter, 3)), "MissionButton", "OrdealMissionButton", "NormalTab/TabButton", "ReceiveButton", "OkButton", "CloseMissionButton"),
        new("mail", null, "MailButton", "FactionChatTab", "ChatField", new("type", static () => true, static visitor => visitor.Type("こんばんは")), "SendButton", "SnsCloseButton"),
        new("friends", null, Screen<FriendScene>(), "PeopleTab1", "SocialYesButton", "OkButton"),
        new("arena", static _ => MyUserData.SaveLastViewArenaSeasonStart(int.MaxValue), "ArenaButton", "EntryButton", "PartyOkButton", "LeaveButton", "OkButton", "EntryButton"),
        new("quest", null, "StoryButton", "MainStoryButton", "ScenarioButton", "PartyOkButton", "SkipButton", "OkButton", Seen<BattleScene>()),
        new("duel", null, new("duel", static () => World.Find<MyPageTopScene>() != null && !Visitor.IsShieldUp() && !Scenes.isChanging && !Scenes.isLoading, static visitor => visitor.StartOnline(isArena: true)), new("turn", static () => Thumb.Battle is { logic.currentTurnNumber: > 0 }, static _ => { })) { IsTimed = true },
        new("profile", null, "nameButtonBase", "EditCommentButton", "ProfileCloseButton"),
        new("team", null, Screen<MyTeamScene>(), Screen<CafeTopScene>(), "SocialYesButton", "OkButton"),
        new("growth", Learned, new("growth", static () => !Visitor.IsShieldUp() && !Scenes.isChanging && !Scenes.isLoading, static _ => Scenes.ChangeScene<CharaTopScene>("Gear")), "EnhanceButton", "AutoLevelUpButton", "LevelUpOkButton", "AutoLevelUpButton"),
        new("collection", static visitor => Give(visitor, Product.Type.Item, MasterData.Constant.STAR_PIECE_ITEM_ID, 60),
            new("cards", static () => !Visitor.IsShieldUp() && !Scenes.isChanging && !Scenes.isLoading, static _ => Scenes.ChangeScene<CollectionExchangeCardScene>(new CollectionExchangeCardScene.Param(MasterData.collectioncardterms.First(static row => row.IsOpen(Ardun.Util.DateTimeUtil.Now))))), "ExchangeButton", "DealButton", Seen<CollectionExchangeAnimationScene>()),
        new("settings", null, Screen<SettingScene>(), "PushKey", "PushTeam/PushSwitch", Touch(45, 603), "BackupKey", Touch(45, 603), "InfoKey"),
        new("faction", null, Screen<FactionTopScene>(), Touch(568, 320)) { When = Moment.War },
    ];

    static Deed Shelf => new("shelf", static () => World.Find<GachaResultScene>() != null && (Visitor.IsReady("DeckButton") || Visitor.IsReady("WearButton")), static _ => { });

    static Deed Pay => new("store", static () => World.Find<PhoneWindow>() != null, static visitor => visitor.Tap(Visitor.Find("YesButton")!));

    static Deed Screen<T>() where T : SceneRoot => new(typeof(T).Name, static () => !Visitor.IsShieldUp() && !Scenes.isChanging && !Scenes.isLoading, static _ => Scenes.ChangeScene<T>());

    static Deed Seen<T>() where T : Component => new(typeof(T).Name, static () => World.Find<T>() != null, static _ => { });

    static Deed Touch(int x, int y) => new($"{x},{y}", static () => !Visitor.IsShieldUp(), visitor => visitor.Tap(x, y));

    /// <summary>A question that is asked only sometimes.</summary>
    static Deed Perhaps(string button, string next) => new(button, () => Visitor.IsReady(button) || Visitor.IsReady(next), visitor =>
    {
        if (Visitor.IsReady(button)) visitor.Tap(Visitor.Find(button)!);
    });

    static void Post(Visitor visitor)
    {
        var server = visitor.Game!.Server!;
        server.Developer.Run(() => Gifts.Add(server.World, MyUserData.Instance!.user.id, new Prize(Product.Type.Coin, 1, 100), "おすそわけ", server.World.Clock.Now));
    }

    static void Learned(Visitor visitor)
    {
        foreach (var soul in MasterData.souls) Give(visitor, Product.Type.Soul, soul.id, 900);
        MyUserData.SaveFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Growth_V2);
        MyUserData.SaveFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Equip);
    }

    static void Rich(Visitor visitor) => Give(visitor, Product.Type.Stone, 1, 300);

    static void Give(Visitor visitor, Product.Type type, int number, int amount) => visitor.Game!.Server!.Developer.Give(new Prize(type, number, amount));
}
