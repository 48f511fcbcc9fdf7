using System;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Net.Http;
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
        Assert.StartsWith("game.db.", house.Server.KeptGame);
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
        Assert.Contains("in use", Assert.Throws<IOException>(() => LocalServer.Start(house.Options)).Message);
        Assert.Equal(before, Json.Write(await client.Info()));
    }

    static (Process, Uri) Start(string folder)
    {
        var server = Path.Combine(AppContext.BaseDirectory, "Halvo.Server.dll");
        var process = Process.Start(new ProcessStartInfo("dotnet", [server, "--data", folder, "--content", SampleContent.Folder]) { RedirectStandardOutput = true })!;
        return (process, new Uri(process.StandardOutput.ReadLine()!.Split(' ')[^1]));
    }
}
