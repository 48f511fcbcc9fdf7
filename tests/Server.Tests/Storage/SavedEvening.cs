using System;
using System.Collections.Generic;
using System.IO;
using System.IO.Compression;
using System.Linq;
using System.Threading.Tasks;
using Halvo.Models.Data;
using Halvo.Models.World;
using Halvo.Server;
using Microsoft.Data.Sqlite;

namespace Server.Tests;

/// <summary>
/// An evening in which somebody has done a little of everything. Kept as a file, it is what every later version must open:
/// <see cref="Facts"/> tells all that he had, line by line, in words that do not depend on how it is stored.
/// </summary>
static class SavedEvening
{
    public const string Uuid = "00000000-0000-0000-0000-000000000042";

    /// <summary>In the middle of a festival, while battles of the war are fought.</summary>
    static readonly DateTime Evening = new(2026, 12, 30, 20, 1, 0);

    /// <summary>When the first one was kept, festivals began on Mondays.</summary>
    static readonly DateTime FirstEvening = new(2026, 12, 23, 20, 1, 0);

    /// <param name="path">Without an ending: the game and its facts become two files.</param>
    public static async Task Keep(string path)
    {
        using var house = new ServerHouse(options => options with { OpenStart = true, ContentFolder = ShippedContent.Folder });
        house.Server.Developer.SetClock(Evening);
        using var client = house.Client();
        client.Uuid = Uuid;
        await Play(house, await client.Begin());
        var facts = await Facts(house, client);
        house.Server.Dispose();
        File.WriteAllLines(path + ".txt", facts);
        Pack(Path.Combine(house.Folder, "game.db"), path + ".db.gz");
    }

    /// <summary>Opens the kept game on the evening on which it was left.</summary>
    public static ServerHouse Open(string path, Func<ServerOptions, ServerOptions>? change = null) => new(options =>
    {
        var file = Path.Combine(options.DataFolder, "game.db");
        using (var packed = new GZipStream(File.OpenRead(path + ".db.gz"), CompressionMode.Decompress))
        using (var game = File.Create(file)) packed.CopyTo(game);
        Run(file, $"UPDATE meta SET value = {(long)((path.EndsWith("schema-2") ? FirstEvening : Evening).AddMinutes(1) - Clock.WallClock(DateTime.UtcNow)).TotalSeconds} WHERE name = 'clock_shift'");
        options = options with { OpenStart = true, ContentFolder = ShippedContent.Folder };
        return change == null ? options : change(options);
    });

    /// <summary>The device is known again without its token, which no file holds.</summary>
    public static async Task<PlainClient> Return(ServerHouse house)
    {
        var client = house.Client();
        client.Uuid = Uuid;
        client.Token = (string)(await client.Challenged("pre_signup", ("uuid", Uuid))).Fine()["token"]!;
        (await client.Login()).Fine();
        return client;
    }

    public static async Task<List<string>> Facts(ServerHouse house, PlainClient client)
    {
        var info = await client.Info();
        var (world, me) = (house.Server.World, info.user.id);
        List<string> facts =
        [
            $"{info.user.name} {info.user.userCode}: {info.user.comment}; faction {info.user.factionId}, team {info.team?.name}",
            $"{info.stoneHavingAmount} stones, {info.user.coin} coins, {info.user.ruby} rubies, {info.battleWinCount} battles won, arena {info.highestArenaRankCode}{info.highestArenaRankNo}",
            .. info.characters.Select(fighter => $"character {fighter.id} of kind {fighter.characterMasterId}, level {fighter.level}"),
            .. info.skillCards.Select(card => $"card {card.id}: skill {card.skillId}, level {card.skillLevel}, got {card.totalGotCount}, with {card.equippedCharacterId}"),
            .. info.userBattleItems.Select(gear => $"gear {gear.id}: kind {gear.battleItemId}, level {gear.level}, worn by {gear.equippedCharacterId}"),
            .. info.userItems.Select(item => $"item {item.itemId}: {item.havingAmount}"),
            .. info.userSouls.Select(soul => $"soul {soul.soulId}: {soul.havingAmount}"),
        ];
        foreach (var character in info.characters)
            facts.Add($"nodes of {character.id}: {string.Join(' ', (await client.Get("character/growth/unlocked", ("character_id", character.id))).As<CharacterGrowthUnlockedResponse>().growthTreeMasterIds.Order())}");
        facts.AddRange((await client.Get("friend/list")).As<FriendListResponse>().friends.Select(friend => $"friend {friend.user.id}").Order());
        foreach (var type in Enum.GetValues<Gift.FilterType>())
            facts.AddRange((await client.Get("user/gift/list", ("page", 1), ("filter_types", (int)type))).As<UserGiftListResponse>().userGifts.Select(gift => $"present {gift.id}: {gift.amount} of {gift.productType} {gift.productNumber}, {gift.explanation}"));
        facts.AddRange((await client.Get("user/mail/list", ("category_type", (int)Mail.CategoryType.All), ("filter_type", 0))).As<UserMailListResponse>().mailList.Select(mail => $"mail {mail.id}: {mail.subject}"));
        facts.AddRange((await client.Get("gacha/user_gacha_draw_list")).As<UserGachaDrawListResponse>().userGachaDrawList.Where(draw => draw.drewCount + draw.multipleDrewCount > 0).Select(draw => $"gacha {draw.gachaId}: drawn {draw.drewCount} and {draw.multipleDrewCount} times"));
        facts.AddRange((await client.Get("user/collection/info")).As<UserCollectionInfoResponse>().exchangeCounts.Where(row => row.exchangeCount > 0).Select(row => $"exchange {row.collectionIncentiveId}: {row.exchangeCount} times"));
        var profile = (await client.Get("user/my_profile")).As<UserMyProfileResponse>();
        facts.Add($"{profile.myProfile.seasonBattleWinCount} battles won in this season of the war");
        facts.AddRange((await client.Post("faction/top_info")).As<FactionTopInfoResponse>().seasonSpots.Select(spot => $"spot {spot.spotId} belongs to {spot.ownerFactionId}"));
        facts.Add($"quest {(await client.Post("resume")).As<ResumeResponse>().questBattle?.id}");
        return facts;
    }

    static async Task Play(ServerHouse house, PlainClient client)
    {
        var (developer, world) = (house.Server.Developer, house.Server.World);
        async Task Post(string path, params (string, object?)[] body) => (await client.Post(path, body)).Fine();
        var me = (await client.Info()).user.id;
        await Post("user/edit_comment", ("comment", "きょうも祭り"));
        await Post("mypage", ("last_used_character_ids", Array.Empty<long>()));
        await Post("user/mission/multi_receive_reward");
        developer.Give(new Prize(Product.Type.Stone, 20_000));
        foreach (var gacha in world.Master.Gachas.All.Where(gacha => gacha.consumeType == Gacha.ConsumeType.Stone && gacha.id != world.Master.Constant("tutorial_gacha_id") && Halvo.Server.Term.IsOpen(gacha, Evening)))
            for (var i = 0; i < Math.Min(4, gacha.limitedCount ?? 4); i++)
                await Post($"gacha/{(gacha.contentType == Gacha.ContentType.SkillCard ? "skill_card" : "battle_item")}/draw_by_stone", ("gacha_id", gacha.id), ("is_multiple", false));
        // The letter with the codes: no file holds them.
        developer.Run(() =>
        {
            foreach (var mail in world.Entries.List<MailState>(me, EntryKind.Mail, world.Clock.Now).Where(mail => mail.Value.Category == Mail.CategoryType.Admin)) world.Entries.Remove(mail.Id);
            return true;
        });
        var info = await client.Info();
        foreach (var fighter in info.characters.Take(2))
        {
            var most = (await client.Get("character/growth/max", ("character_id", fighter.id))).As<CharacterGrowthMaxResponse>();
            if (most.growthTreeMasterIds.Count > 0) await Post("character/growth/unlock", ("character_id", fighter.id), ("growth_tree_master_ids", most.growthTreeMasterIds));
        }
        var spare = info.userBattleItems.Where(gear => gear.equippedCharacterId == 0).ToList();
        await Post("user/battle_item/enhance", ("base_user_battle_item_id", spare[0].id), ("material_user_battle_item_ids", spare.Skip(1).Take(4).Select(gear => gear.id).ToList()));
        // What can be had only so often in a festival.
        var festival = world.Master.Collections.All.First(collection => collection.startAt != ContentWeek.Ever);
        developer.Give(new Prize(Product.Type.Item, festival.itemId, 500));
        await Post("user/collection/exchange", ("collection_incentive_id", world.Master.Incentives.All.First(row => row.collectionId == festival.id).id), ("exchange_count", 1));
        foreach (var pack in world.Master.MarketItems.All.Where(item => item.isCampaign)) await Post("market/purchase_googleplay", client.Receipt($"order-{pack.id}", pack.productIdentifier));
        developer.Run(() =>
        {
            var first = world.Master.Document.eventStoryMasters.MinBy(row => row.id)!;
            return new Stories(world, world.Player(me), world.Clock.Now).Clear(world.Master.Scenarios.Find(StoryKind.Event, first.id)!, second: true, third: false);
        });
        foreach (var isArena in new[] { false, true })
        {
            developer.Battle(me, isArena);
            developer.Steer(me, hp: 50);
            developer.Steer(me, end: Battle.ResultType.Win);
        }
        developer.Story(world.Master.Document.gameStoryMasters.OrderBy(row => row.id).Skip(8).First().id);
        var next = world.Master.Document.gameStoryMasters.OrderBy(row => row.id)
            .First(row => world.Master.Scenarios.Find(StoryKind.Game, row.id)!.IsQuest && developer.Run(() => new Stories(world, world.Player(me), world.Clock.Now).IsUnlocked(world.Master.Scenarios.Find(StoryKind.Game, row.id)!)));
        await Post("pve/start", ("game_story_master_id", next.id), ("character_ids", info.characters.Take(3).Select(fighter => fighter.id).ToList()));
    }

    static void Pack(string game, string path)
    {
        // Nothing in it may open anything: neither an account nor a request that could be repeated.
        Run(game, "UPDATE account SET token = NULL, social_token = NULL, transfer_code = NULL, used_code = NULL; DELETE FROM answer; PRAGMA journal_mode = DELETE; VACUUM");
        using var packed = new GZipStream(File.Create(path), CompressionLevel.SmallestSize);
        using var file = File.OpenRead(game);
        file.CopyTo(packed);
    }

    static void Run(string game, string sql)
    {
        using var connection = new SqliteConnection($"Data Source={game};Pooling=False");
        connection.Open();
        new SqliteCommand(sql, connection).ExecuteNonQuery();
    }
}
