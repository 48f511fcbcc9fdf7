using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Net.Http;
using System.Text;
using System.Threading.Tasks;
using Engine;
using Halvo.Server;
using Microsoft.Data.Sqlite;
using Xunit;

namespace Server.Tests;

public class SavedGameTests
{
    [Fact]
    public async Task Nothing_answered_is_lost_when_the_process_is_killed()
    {
        var folder = Directory.CreateTempSubdirectory("server-test-").FullName;
        var (uuid, answered) = (Guid.NewGuid().ToString(), 0);
        for (var round = 0; round < 3; round++)
        {
            var (process, address) = Start(folder);
            using var client = new PlainClient(address, folder) { Uuid = uuid };
            if (round == 0)
            {
                await client.Begin();
                (await client.Post("user/edit_comment", ("comment", "0"))).Fine();
            }
            else
            {
                client.Token = (string)(await client.Challenged("pre_signup", ("uuid", uuid))).Fine()["token"]!;
                (await client.Login()).Fine();
                // The request that was under way may or may not have been carried out, one answered must have been.
                Assert.InRange(int.Parse((await client.Info()).user.comment), answered, answered + 1);
            }
            _ = Task.Delay(400).ContinueWith(_ => process.Kill());
            try
            {
                for (var i = answered + 1; ; i++)
                {
                    (await client.Post("user/edit_comment", ("comment", $"{i}"))).Fine();
                    answered = i;
                }
            }
            catch (HttpRequestException)
            {
                await process.WaitForExitAsync();
            }
        }
        Assert.True(answered > 10, $"only {answered} calls");
        foreach (var file in Directory.GetFiles(folder, "game.db*"))
            if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("max_page_count = 1", 1103, "max_page_count = 1000000")]
    [InlineData("query_only = 1", 1104, "query_only = 0")]
    public async Task A_disk_that_takes_nothing_is_told_and_nothing_is_done_by_half(string fault, int code, string mend)
    {
        using var house = new ServerHouse();
        using var client = await house.Player();
        var (stored, error) = ((await client.Info()).user.comment, 0);
        house.Server.World.Database.Run("PRAGMA " + fault);
        for (var i = 0; i < 2000 && error == 0; i++)
        {
            error = (await client.Post("user/edit_comment", ("comment", $"{i}"))).Error;
            if (error == 0) stored = $"{i}";
        }
        Assert.Equal(code, error);
        house.Server.World.Database.Run("PRAGMA " + mend);
        Assert.Equal(stored, (await client.Info()).user.comment);
        (await client.Post("user/edit_comment", ("comment", "room"))).Fine();
        Assert.Equal("room", (await client.Info()).user.comment);
    }

    /// <summary>Of two friends who say yes the second one cannot; his room cannot go on either.</summary>
    [Fact]
    public async Task What_fails_when_it_is_due_is_not_done_by_half_and_stops_nothing_else()
    {
        using var house = new ServerHouse();
        using var client = await house.Player();
        using var broken = await house.Player();
        var (world, me, other) = (house.Server.World, (await client.Info()).user.id, (await broken.Info()).user.id);
        house.Server.Developer.Run(() =>
        {
            var now = world.Clock.Now;
            world.Player(other).Friends = null!;
            foreach (var friend in new[] { other, 59 }) world.Entries.Add(friend, EntryKind.FriendRequest, new FriendRequest { From = me }, now);
            world.Lobbies.All.Add(new Lobby { Id = world.Meta.NextId(), IsArena = true, OwnerId = -1, Steps = [new LobbyStep(LobbyStepKind.BotEnters, now)] });
            world.LobbyClock.Wake(now);
            return true;
        });
        await client.Info();
        house.Server.Developer.Run(() =>
        {
            Assert.Equal((false, true), (Friends.Are(world.Player(me), other), Friends.Are(world.Player(me), 59)));
            Assert.False(world.Entries.HasDue(world.Clock.Now));
            Assert.Empty(world.Lobbies.All);
            return true;
        });
    }

    [Fact]
    public void A_first_start_that_was_ended_at_once_leaves_nothing_to_keep()
    {
        using var house = new ServerHouse();
        house.Server.Dispose();
        foreach (var file in Directory.GetFiles(house.Folder, "game.db*")) File.Delete(file);
        using (var connection = new SqliteConnection($"Data Source={Path.Combine(house.Folder, "game.db")};Pooling=False"))
        {
            connection.Open();
            new SqliteCommand("PRAGMA journal_mode = WAL", connection).ExecuteNonQuery();
        }
        house.Restart();
        Assert.Null(house.Server.KeptGame);
    }

    [Theory]
    [InlineData("damaged")]
    [InlineData("older")]
    public async Task A_file_that_cannot_be_used_is_kept_and_told(string fault)
    {
        using var house = new ServerHouse();
        var lost = "";
        using (var player = await house.Player())
        {
            lost = player.Token;
            Assert.True(house.Server.Knows(lost));
            house.Server.Dispose();
        }
        var path = Path.Combine(house.Folder, "game.db");
        if (fault == "damaged") File.WriteAllBytes(path, [.. File.ReadAllBytes(path).Take(5000), .. new byte[9000]]);
        else
            using (var connection = new SqliteConnection($"Data Source={path};Pooling=False"))
            {
                connection.Open();
                new SqliteCommand("UPDATE meta SET value = 0 WHERE name = 'schema'", connection).ExecuteNonQuery();
            }
        var before = File.ReadAllBytes(path);
        house.Restart();
        Assert.Contains(house.Log, line => line.Contains(fault) && line.Contains(path));
        Assert.Contains(Directory.GetFiles(house.Folder, "game.db.*"), kept => File.ReadAllBytes(kept).SequenceEqual(before));
        Assert.False(house.Server.Knows(lost));
        Assert.StartsWith("game.db.", house.Server.KeptGame!.File);
        using var client = await house.Player();
        (await client.Get("userinfo")).Fine();
        house.Restart();
        Assert.Equal((true, null), (house.Server.Knows(client.Token), house.Server.KeptGame));
    }

    [Fact]
    public async Task A_second_server_does_not_touch_the_game_of_the_first()
    {
        using var house = new ServerHouse();
        house.Server.Developer.StepClock(TimeSpan.Zero);
        using var client = await house.Player();
        var before = Json.Write(await client.Info());
        Assert.Contains("in use", Assert.Throws<GameInUse>(() => LocalServer.Start(house.Options)).Message);
        Assert.Equal(before, Json.Write(await client.Info()));
    }

    /// <summary>
    /// The disk has changed the files of a game that was killed while it was played. The next start plays on, or tells and keeps a copy;
    /// a new game never begins silently, and nobody is locked out.
    /// </summary>
    [Fact]
    public async Task A_damaged_game_plays_on_or_tells()
    {
        using var house = new ServerHouse();
        using var player = await house.Player();
        (await player.Post("user/edit_comment", ("comment", "0"))).Fine();
        var killed = Directory.GetFiles(house.Folder, "game.db*").ToDictionary(file => Path.GetFileName(file), ReadOpen);
        Assert.True(killed["game.db-wal"].Length > 20000);
        var silent = new List<string>();
        foreach (var file in new[] { "game.db-wal", "game.db", "both" })
            for (var seed = 0; seed < 24; seed++)
            {
                var folder = Directory.CreateTempSubdirectory("server-test-").FullName;
                var random = new Random(seed);
                var files = killed.ToDictionary();
                // Once in the database itself, once in its log.
                if (file == "both") files = Merged(files, folder);
                var name = file == "both" ? "game.db" : file;
                var fault = new[] { "cut", "flipped", "flipped", "flipped", "flipped", "emptied", "missing", "zeroes" }[seed % 8];
                var bytes = files[name].ToArray();
                var place = random.Next(bytes.Length);
                if (fault == "cut") bytes = bytes[..place];
                if (fault == "flipped") bytes[place] ^= (byte)(1 << random.Next(8));
                if (fault == "emptied") bytes = [];
                if (fault == "zeroes") Array.Clear(bytes, place, Math.Min(4096, bytes.Length - place));
                files[name] = bytes;
                foreach (var (path, content) in files)
                    if (fault != "missing" || path != name) File.WriteAllBytes(Path.Combine(folder, path), content);
                using (var server = LocalServer.Start(house.Options with { DataFolder = folder, Log = _ => { } }))
                using (var client = new PlainClient(server.Address, folder) { Uuid = player.Uuid, Token = player.Token })
                {
                    if (server.Knows(player.Token))
                    {
                        // The damaged log may end before they were accepted; the game then asks again.
                        if ((await client.Login()).Error != 0) (await client.Challenged("accept_terms_of_service", ("token", client.Token))).Fine();
                        (await client.Login()).Fine();
                        _ = await client.Info();
                    }
                    else
                    {
                        // Of a file that is gone nothing can be kept, and a log that was cut looks like that of any killed game:
                        // the game tells that it does not know the player any more.
                        if (fault is not ("missing" or "emptied") && (file, fault) != ("game.db-wal", "cut") && (server.KeptGame is not { } kept || !File.Exists(Path.Combine(folder, kept.File)) && !File.Exists(Path.Combine(folder, kept.File + "-wal"))))
                            silent.Add($"{file} {fault} at {place} of {bytes.Length}");
                        using var newcomer = await new PlainClient(server.Address, folder).Begin();
                    }
                }
                Directory.Delete(folder, recursive: true);
            }
        Assert.True(silent.Count == 0, string.Join("; ", silent));

        static Dictionary<string, byte[]> Merged(Dictionary<string, byte[]> files, string folder)
        {
            foreach (var (path, content) in files) File.WriteAllBytes(Path.Combine(folder, path), content);
            using (var connection = new SqliteConnection($"Data Source={Path.Combine(folder, "game.db")};Pooling=False"))
            {
                connection.Open();
                new SqliteCommand("PRAGMA wal_checkpoint(TRUNCATE)", connection).ExecuteNonQuery();
            }
            var merged = Directory.GetFiles(folder).Where(file => !file.EndsWith("-wal") && !file.EndsWith("-shm")).ToDictionary(file => Path.GetFileName(file), File.ReadAllBytes);
            foreach (var file in Directory.GetFiles(folder)) File.Delete(file);
            return merged;
        }
    }

    /// <summary>Whenever a game is killed, its log ends somewhere. Nobody is told of a loss, and no copies pile up.</summary>
    [Fact]
    public async Task An_unfinished_log_is_no_damage()
    {
        using var house = new ServerHouse();
        using var player = await house.Player();
        for (var i = 0; i < 5; i++) (await player.Post("user/edit_comment", ("comment", $"{i}"))).Fine();
        var (game, log) = (ReadOpen(Path.Combine(house.Folder, "game.db")), ReadOpen(Path.Combine(house.Folder, "game.db-wal")));
        const int Header = 32, Page = 4096 + 24;
        var last = Header + ((log.Length - Header) / Page - 1) * Page;
        // Within the last page, at its end, and with the page's head written but not yet what belongs to it.
        foreach (var end in new[] { log[..(last + 1000)], log[..last], [.. log[..(last + 24)], .. new byte[4096]] })
        {
            var folder = Directory.CreateTempSubdirectory("server-test-").FullName;
            File.WriteAllBytes(Path.Combine(folder, "game.db"), game);
            File.WriteAllBytes(Path.Combine(folder, "game.db-wal"), end);
            using (var server = LocalServer.Start(house.Options with { DataFolder = folder })) Assert.Equal((null, true), (server.KeptGame, server.Knows(player.Token)));
            Assert.Equal(["game.db", "game.lock", "secrets.json"], Directory.GetFiles(folder).Select(Path.GetFileName).Order());
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>One page of the file is gone, whichever it is. Whoever can still be read plays on, and is told what is missing.</summary>
    [Fact]
    public async Task Of_a_damaged_game_everything_that_can_be_read_goes_on()
    {
        using var house = SavedEvening.Open(Path.Combine(StoredNames.Path, "schema-2"));
        house.Server.Dispose();
        var game = File.ReadAllBytes(Path.Combine(house.Folder, "game.db"));
        var (goesOn, pages) = (0, game.Length / 4096);
        for (var page = 0; page < pages; page++)
        {
            var folder = Directory.CreateTempSubdirectory("server-test-").FullName;
            var bytes = game.ToArray();
            Array.Clear(bytes, page * 4096, 4096);
            File.WriteAllBytes(Path.Combine(folder, "game.db"), bytes);
            using (var server = LocalServer.Start(house.Options with { DataFolder = folder, Log = _ => { } }))
            {
                var isThere = server.Developer.Run(() => server.World.FindPlayer(Accounts.FirstId) != null);
                Assert.True(isThere || server.KeptGame != null, $"page {page} of {pages}");
                if (server.KeptGame is { } kept) Assert.True(File.Exists(Path.Combine(folder, kept.File)));
                if (isThere) goesOn++;
            }
            Directory.Delete(folder, recursive: true);
        }
        Assert.True(goesOn > pages * 3 / 4, $"Only {goesOn} of {pages} play on.");
    }

    [Fact]
    public void An_older_game_that_has_lost_its_schema_still_takes_its_steps()
    {
        using var house = SavedEvening.Open(Path.Combine(StoredNames.Path, "schema-2"), options =>
        {
            var path = Path.Combine(options.DataFolder, "game.db");
            long page;
            using (var connection = new SqliteConnection($"Data Source={path};Pooling=False"))
            {
                connection.Open();
                new SqliteCommand("PRAGMA user_version = 2", connection).ExecuteNonQuery();
                page = (long)new SqliteCommand("SELECT rootpage FROM sqlite_master WHERE name = 'meta'", connection).ExecuteScalar()!;
            }
            var bytes = File.ReadAllBytes(path);
            Array.Clear(bytes, (int)(page - 1) * 4096, 4096);
            File.WriteAllBytes(path, bytes);
            return options;
        });
        Assert.True(house.Server.KeptGame!.GoesOn);
        Assert.Contains(house.Log, line => line.Contains("from schema 2 to"));
    }

    /// <summary>Whichever bit it is, of the text or of the seal.</summary>
    [Fact]
    public void One_changed_bit_in_a_document_is_set_right()
    {
        var json = Json.WriteBytes(new Dictionary<string, object?> { ["Comment"] = "きょうも祭り", ["Coins"] = 1234L });
        var stored = Encoding.UTF8.GetBytes(Sealed.Write(json));
        for (var bit = 0; bit < stored.Length * 8; bit++)
        {
            var changed = stored.ToArray();
            changed[bit / 8] ^= (byte)(1 << bit % 8);
            Assert.Equal(json, Sealed.Mend(changed, out var isWhole));
            Assert.True(isWhole);
        }
    }

    /// <summary>Some letters of a profile are others now. The player keeps all the rest, also when a new version has changed the form of his document.</summary>
    [Theory]
    [InlineData("schema-2", "きょうも祭り", "きのうも祭り", null)]
    [InlineData("schema-3", "きょうも祭り", "きのうも祭り", null)]
    // What is unknown would lock him out.
    [InlineData("schema-3", "\"SkillId\":1009", "\"SkillId\":9999", "card 100009: skill 1009, level 1, got 3, with 100001")]
    [InlineData("schema-3", "\"SkillId\":15101", "\"SkillId\":99999", "card 100006: skill 15101, level 4, got 3, with 100001")]
    [InlineData("schema-3", "\"MasterId\":23001", "\"MasterId\":99999", null)]
    public async Task A_changed_document_that_can_be_read_is_kept(string game, string before, string after, string? lost)
    {
        using var house = SavedEvening.Open(Path.Combine(StoredNames.Path, game), options =>
        {
            using var connection = new SqliteConnection($"Data Source={Path.Combine(options.DataFolder, "game.db")};Pooling=False");
            connection.Open();
            Assert.Equal(1, new SqliteCommand($"UPDATE player SET state = replace(state, '{before}', '{after}') WHERE state LIKE '%{before}%'", connection).ExecuteNonQuery());
            return options;
        });
        var isUnknown = after.Contains("999", StringComparison.Ordinal);
        Assert.Equal((true, isUnknown ? "失われたもの：カードやギアの一部" : null), (house.Server.KeptGame?.GoesOn, house.Server.KeptGame?.Detail));
        using (var client = await SavedEvening.Return(house))
        {
            var facts = await SavedEvening.Facts(house, client);
            var expected = File.ReadAllLines(Path.Combine(StoredNames.Path, game + ".txt")).Select(fact => fact.Replace(before, after)).Where(fact => fact != lost).ToList();
            // Everybody has this card: instead of the lost one he is given a new one.
            if (lost != null) Assert.Contains(facts, fact => fact.EndsWith($"{before[(before.IndexOf(':') + 1)..]}, level 1, got 1, with 100001", StringComparison.Ordinal));
            Assert.Equal(lost == null ? 0 : 1, facts.Except(expected).Count());
            Assert.Empty(expected.Except(facts));
        }
        house.Restart();
        Assert.Null(house.Server.KeptGame);
    }

    /// <summary>Others are not left with a friend, a guest or an opponent whom nobody finds, and never meet a stranger under his number.</summary>
    [Fact]
    public async Task A_player_whose_document_is_lost_leaves_nothing_behind()
    {
        using var house = new ServerHouse(options => options with { OpenStart = true, ContentFolder = ShippedContent.Folder });
        using var friend = await house.Player();
        using var lost = await house.Player();
        var (world, developer) = (house.Server.World, house.Server.Developer);
        var (one, other) = ((await friend.Info()).user.id, (await lost.Info()).user.id);
        var battle = developer.Battle(other, isArena: true);
        developer.Run(() =>
        {
            world.Player(one).Friends.Add(new Friendship { UserId = other, Since = world.Clock.Now });
            world.Entries.Add(one, EntryKind.FriendRequest, new FriendRequest { From = other });
            return true;
        });
        house.Server.Dispose();
        using (var connection = new SqliteConnection($"Data Source={Path.Combine(house.Folder, "game.db")};Pooling=False"))
        {
            connection.Open();
            new SqliteCommand($"UPDATE player SET state = substr(state, 9) WHERE id = {other}", connection).ExecuteNonQuery();
        }
        house.Restart();
        Assert.True(house.Server.KeptGame!.GoesOn);
        house.Server.Developer.Run(() =>
        {
            world = house.Server.World;
            Assert.DoesNotContain(world.Player(one).Friends, friendship => friendship.UserId == other);
            Assert.Equal((null, null, null), (world.Battles.Find(battle), world.Lobbies.Of(other), world.Society.TeamOf(other)));
            Assert.Equal(0, world.Entries.Count(other, EntryKind.Gift, world.Clock.Now));
            Assert.DoesNotContain(world.Entries.All<FriendRequest>(EntryKind.FriendRequest, world.Clock.Now), request => request.Value.From == other);
            return true;
        });
        using var newcomer = await house.Player();
        Assert.Equal(other + 1, (await newcomer.Info()).user.id);
    }

    /// <summary>While the server writes it: elsewhere than on Unix the reader must say that he allows that.</summary>
    static byte[] ReadOpen(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return bytes;
    }

    static (Process, Uri) Start(string folder)
    {
        var server = Path.Combine(AppContext.BaseDirectory, "Halvo.Server.dll");
        var process = Process.Start(new ProcessStartInfo("dotnet", [server, "--data", folder, "--content", SampleContent.Folder]) { RedirectStandardOutput = true })!;
        return (process, new Uri(process.StandardOutput.ReadLine()!.Split(' ')[^1]));
    }
}
