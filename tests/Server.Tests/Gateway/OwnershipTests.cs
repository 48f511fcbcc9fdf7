using System;
using System.Linq;
using System.Threading.Tasks;
using Engine;
using Halvo.Models.Data;
using Xunit;

namespace Server.Tests;

public class OwnershipTests
{
    [Fact]
    public async Task Ids_of_another_account_are_refused_and_nothing_changes()
    {
        using var house = new ServerHouse();
        house.Server.Developer.StepClock(TimeSpan.Zero);
        using var victim = await house.Player();
        using var thief = await house.Player();
        var (theirs, own) = (await victim.Info(), await thief.Info());
        Assert.NotEqual(theirs.user.factionId, own.user.factionId);
        var (gear, card, fighter) = (theirs.userBattleItems.First(gear => gear.equippedCharacterId == 0).id, theirs.skillCards[0].id, theirs.characters[0].id);
        var gift = (await victim.Get("user/gift/list")).As<UserGiftListResponse>().userGifts[0].id;
        var mail = (await victim.Get("user/mail/list", ("category_type", 1), ("filter_type", 1))).As<UserMailListResponse>().mailList[0].id;
        var offer = (await victim.Get("friend/offer/list")).As<FriendOfferListResponse>().friendRequests[0].friendRequestId;
        var mission = (await victim.Post("user/mission/list")).As<UserMissionListResponse>().userMissions[0].id;
        var wish = (await victim.Post("user/collection/wish/request", ("collection_parts_id", 1), ("amount", 1))).As<UserCollectionWishRequestResponse>().wish.id;
        (await victim.Post("scout/wish/register", ("play_style", 1), ("activity_time", 1), ("comment", "探しています"), ("registered", true))).Fine();
        var scout = (await victim.Get("scout/offer/list", ("page", 0))).As<ScoutOfferListResponse>().scoutOffers[0].scoutOffer.id;
        var command = (await victim.Post("chat/faction_command_chat/post", ("title", "作戦"), ("message", "進め"), ("is_display_faction_top", true))).As<FactionCommandChatPostResponse>().chats[0].id;
        var before = Json.Write(await victim.Info());

        var mine = own.characters[0].id;
        foreach (var (path, body) in new (string, (string, object?)[])[]
                 {
                     ("character/battle_item/equip", [("character_id", mine), ("user_battle_item_id", gear)]),
                     ("character/battle_item/unequip", [("character_id", fighter), ("category_type", 1)]),
                     ("character/battle_item/recommend_equip", [("character_id", mine), ("user_battle_item_ids", new[] { gear })]),
                     ("character/battle_item/equip_accessory", [("character_id", mine), ("accessory1", gear)]),
                     ("character/battle_item/equip_visual", [("character_id", fighter)]),
                     ("character/skill_deck/change", [("character_id", mine), .. Enumerable.Range(1, 8).Select(i => ($"skill_card_id{i}", (object?)(i == 1 ? card : 0)))]),
                     ("character/growth/unlock", [("character_id", fighter), ("growth_tree_master_ids", new[] { 110 })]),
                     ("character/growth/limit_break", [("character_id", fighter), ("limit_break_level", 1)]),
                     ("character/tiredness/recover", [("character_id", fighter)]),
                     ("skill_card/enhance", [("skill_card_id", card)]),
                     ("user/battle_item/sell", [("user_battle_item_ids", new[] { gear })]),
                     ("user/battle_item/enhance", [("base_user_battle_item_id", gear), ("material_user_battle_item_ids", new[] { gear })]),
                     ("user/gift/receive", [("user_gift_ids", new[] { gift }), ("sort_order", 1), ("sort_type", 1)]),
                     ("user/mail/mark_as_read", [("user_mail_ids", new[] { mail })]),
                     ("user/mail/delete", [("user_mail_id", mail), ("category_type", 1), ("filter_type", 1)]),
                     ("friend/offer/accept", [("friend_request_id", offer)]),
                     ("friend/request/cancel", [("friend_request_id", offer)]),
                     ("user/mission/receive_reward", [("user_mission_id", mission)]),
                     ("ordeal_mission/replace", [("user_mission_id", mission)]),
                     ("user/collection/wish/cancel", [("user_collection_wish_id", wish)]),
                     ("scout/offer/accept", [("team_scout_request_id", scout)]),
                     ("chat/faction_command_chat/edit", [("chat_id", command), ("title", "x"), ("message", "x"), ("is_display_faction_top", true)]),
                     ("chat/faction_command_chat/delete", [("chat_id", command)]),
                     ("arena/room/join_queue", [("character_ids", theirs.characters.Select(one => one.id))]),
                     ("arena/room/join_queue", [("character_ids", new[] { mine, mine, mine })]),
                 })
            Assert.Equal((path, 1003), (path, (await thief.Post(path, body)).Error));
        Assert.Equal(before, Json.Write(await victim.Info()));
        Assert.Equal(gift, (await victim.Get("user/gift/list")).As<UserGiftListResponse>().userGifts[0].id);
    }
}
