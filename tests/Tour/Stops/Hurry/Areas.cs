/*
 * Supplies the areas that HurryStop taps through at random. Its Run comes home at the moment named
 * by When, calls Prepare once, and then calls Enter at the start of each of eight rounds, numbered
 * 0 to 7. Calls is the pool from which it draws what to delay, drop or refuse, and Refusals holds
 * the codes for the refusals. Where Prepare gives something through the Developer switches of the
 * server, it asks for the user's data again and waits for it before the first round. Areas with
 * several screens choose one by the remainder of the round number.
 */
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Server;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Hurry;

public sealed class HurryStoriesStop : HurryStop
{
    public override string Name => "hurry-stories";

    /// <summary>
    /// Break draws from this array by index, with a random generator seeded by the round number.
    /// Adding, removing or moving an entry therefore changes which calls a given round disturbs,
    /// and a failure known by its round may no longer come back.
    /// </summary>
    protected override string[] Calls => ["user/story_info", "story/challenge_info", "adventure/script_info", "story/complete_adv"];

    protected override void Prepare(Visitor visitor) => visitor.Game!.Server!.Developer.Story(203);

    /// <summary>
    /// The round is not used here: all eight rounds begin on the same screen and differ by their
    /// seed.
    /// </summary>
    protected override void Enter(Visitor visitor, int round) => Managers.Get<SceneManager>().ChangeScene<StoryTopScene>(new StoryTopScene.Param(null));
}

public sealed class HurryCharactersStop : HurryStop
{
    public override string Name => "hurry-characters";

    protected override string[] Calls => ["character/growth/unlocked", "character/growth/unlock", "character/growth/max", "character/skill_deck/change", "character/battle_item/equip", "character/battle_item/unequip", "character/battle_item/recommend_equip", "skill_card/enhance"];

    protected override void Prepare(Visitor visitor)
    {
        // The prizes are given on the server, so the player's own data has to be read anew below.
        foreach (var soul in MasterData.souls) visitor.Game!.Server!.Developer.Give(new Prize(Product.Type.Soul, soul.id, 900));
        var reload = Services.Get<UserService>().Userinfo();
        // Enter must not run before the new data is there, or the first round would open the
        // characters with the old amounts.
        visitor.WaitUntil(() => reload.IsCompleted, "the souls");
        MyUserData.SaveFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Growth_V2);
        MyUserData.SaveFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Equip);
    }

    protected override void Enter(Visitor visitor, int round) => Managers.Get<SceneManager>().ChangeScene<CharaTopScene>();
}

public sealed class HurryGearStop : HurryStop
{
    public override string Name => "hurry-gear";

    protected override string[] Calls => ["user/battle_item/enhance", "user/battle_item/sell", "user/collection/info", "user/collection/assemble", "user/collection/exchange", "user/collection/card/info", "user/collection/card/exchange", "user/collection/wish/request", "user/collection/wish/cancel", "user/collection/wish/list", "user/collection/wish/grant", "user/collection/wish/hide"];

    protected override void Prepare(Visitor visitor)
    {
        var server = visitor.Game!.Server!.Developer;
        server.FillGear();
        // Three of each part, on top of what FillGear has given; one reload then covers both.
        foreach (var part in MasterData.collectionpartslist) server.Give(new Prize(Product.Type.Item, part.itemId, 3));
        var reload = Services.Get<UserService>().Userinfo();
        visitor.WaitUntil(() => reload.IsCompleted, "the gear");
    }

    protected override void Enter(Visitor visitor, int round)
    {
        var scenes = Managers.Get<SceneManager>();
        // Even rounds open the equipment and odd ones the collection, so that each gets four of
        // the eight: round 5 leaves a remainder of 1 and opens the collection.
        if (round % 2 == 0) scenes.ChangeScene<EquipItemListScene>();
        else scenes.ChangeScene<CollectionTopScene>();
    }
}

public sealed class HurryTownStop : HurryStop
{
    public override string Name => "hurry-town";

    protected override string[] Calls => ["user/mission/list", "user/mission/receive_reward", "user/gift/list", "user/gift/receive", "ordeal_mission/info", "ordeal_mission/replace", "shop/exchange/stone/coin", "user/market/top_info", "market/check_purchasable", "user/profile", "season/schedule", "push_notification/switch", "event/info"];

    protected override void Enter(Visitor visitor, int round)
    {
        var scenes = Managers.Get<SceneManager>();
        // Rounds 0, 3 and 6 open the shop, 1, 4 and 7 the settings, 2 and 5 the missions. The last
        // is a tap on a button of the home and not a change of scene. It relies on FindWayOut,
        // which ends the round before on the home.
        if (round % 3 == 0) scenes.ChangeScene<ShopTopScene>();
        else if (round % 3 == 1) scenes.ChangeScene<SettingScene>();
        else visitor.Tap("MissionButton");
    }
}

/// <summary>While battles run: the house, the map, the tribute and the list of battles.</summary>
public class HurryFactionsStop : HurryStop
{
    public override string Name => "hurry-factions";

    /// <summary>
    /// Run reads this once, for GoHome and before Prepare; it does not change between rounds.
    /// </summary>
    protected override Moment When => Moment.War;

    protected override string[] Calls => ["faction/top_info", "faction/quick_announcement_list", "season/info", "season/schedule", "devote/info", "devote", "spot/info", "spot/enhance", "spot/list_for_executive_vote", "spot/executive_vote"];

    /// <summary>
    /// Handed out in turn by a counter that runs on through all rounds: the first refusal is 1101,
    /// the second 15007, the fifth 1101 again. The array must not be empty, as the counter is
    /// divided by its length.
    /// </summary>
    protected override int[] Refusals => [1101, 15007, 18001, 8002];

    /// <summary>
    /// The screens that Enter goes through in turn. An override needs at least one entry, because
    /// the round is divided by the length.
    /// </summary>
    protected virtual FactionTopScene.DisplayView[] Views => [FactionTopScene.DisplayView.Default, FactionTopScene.DisplayView.Map, FactionTopScene.DisplayView.Conceded, FactionTopScene.DisplayView.BattleList];

    protected override void Prepare(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.Give(new Prize(Product.Type.Ruby, 1, 4000));
        var reload = Services.Get<UserService>().Userinfo();
        visitor.WaitUntil(() => reload.IsCompleted, "the rubies");
        foreach (var lesson in new[] { MyUserData.FirstTimeDescriptionType.Devote, MyUserData.FirstTimeDescriptionType.Enhance, MyUserData.FirstTimeDescriptionType.Vote }) MyUserData.SaveFirstTimeDescription(lesson);
    }

    /// <summary>
    /// Round 5 with these four views gives 5 % 4 = 1, the map; with the two of HurryVoteStop it
    /// gives 5 % 2 = 1, TalkDetail.
    /// </summary>
    protected override void Enter(Visitor visitor, int round) =>
        Managers.Get<SceneManager>().ChangeScene<FactionTopScene>(new FactionTopScene.Param(Views[round % Views.Length], null, ""));
}

/// <summary>Shortly before the vote closes, and long enough for the battles of the next hour.</summary>
public sealed class HurryVoteStop : HurryFactionsStop
{
    public override string Name => "hurry-vote";

    protected override Moment When => Moment.Vote;

    /// <summary>
    /// The calls, the refusals, the rubies and the way in are inherited, so a change to them in
    /// HurryFactionsStop also reaches this stop.
    /// </summary>
    protected override FactionTopScene.DisplayView[] Views => [FactionTopScene.DisplayView.Vote, FactionTopScene.DisplayView.TalkDetail];
}

public sealed class HurrySocialStop : HurryStop
{
    public override string Name => "hurry-social";

    protected override string[] Calls => ["friend/list", "friend/offer/accept", "friend/break_up", "chat/faction_chat/list", "chat/faction_chat/post", "user/mail/list", "user/mail/mark_as_read", "user/profile", "team/recommended", "team/info", "user/symbol/edit"];

    protected override void Enter(Visitor visitor, int round)
    {
        var scenes = Managers.Get<SceneManager>();
        switch (round % 4)
        {
            case 0: scenes.ChangeScene<FriendScene>(); break;
            case 1: scenes.ChangeScene<CafeTopScene>(); break;
            case 2: scenes.ChangeScene<SymbolScene>(); break;
            default:
                scenes.ChangeScene<MyTeamScene>();
                // The chat is a window over the team, opened in rounds 3 and 7. The change of
                // scene has to be through first, as the window is meant to lie on the new screen.
                visitor.WaitForScreen();
                SNSWindow.Open(new SNSWindowParam(SNSType.FactionChat, null, true, true, null, true, "", ""), null);
                break;
        }
    }
}
