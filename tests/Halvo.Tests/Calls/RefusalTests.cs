/*
 * Checks the game's error texts against the server's error codes and against what a player is
 * shown. ReadTexts parses the text file once for each test. One test compares the codes; the other
 * installs the texts as a table, provokes two refusals and reads the popups.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Runtime.CompilerServices;
using Ardun.Data;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Tests.Net;
using Server.Tests;
using Xunit;

namespace Halvo.Tests.Calls;

/// <summary>Against the texts that the game ships.</summary>
public sealed class RefusalTests : OnlineTest
{
    readonly List<ErrorData> texts = ReadTexts();

    [Fact]
    public void EveryCodeOfTheServerHasAText()
    {
        // Constants are literal fields, so other static fields are not taken for codes.
        var codes = typeof(Halvo.Server.Error).GetFields().Where(field => field.IsLiteral).Select(field => (int)field.GetValue(null)!);
        Assert.Empty(codes.Except(texts.Select(text => text.id)));
    }

    [Fact]
    public void BrokenRuleIsToldInThePlayersLanguageAndChangesNothing()
    {
        SignIn();
        texts.CreateTable();
        var before = MyUserData.Instance!.stoneHavingAmount;
        Tell(Services.Get<GachaService>().SkillCardDrawByStone(SampleGoods.ClosedGacha), "このガチャの開催期間は終了しました。");
        Tell(Services.Get<UserService>().EditName("とても長いなまえはつけられない"), texts.Find(text => text.id == Halvo.Server.Error.TextRefused)!.message);
        // Asked from the server again, since the local copy would not show a change made there.
        Assert.Equal(before, Result(Services.Get<UserService>().Userinfo()).stoneHavingAmount);

        void Tell(Ardun.Operation call, string message)
        {
            // The popup comes first and is closed before the end of the call is awaited; the
            // exception is looked at last.
            Wait(() => Popups.Popups.Count > 0);
            Assert.Equal(("エラー", message, "OK"), (OpenPopup().Title, OpenPopup().Message, OpenPopup().OkText));
            OpenPopup().Close();
            Wait(() => call.IsCompleted);
            Assert.IsType<ServiceFailedException>(call.Exception);
        }
    }

    static List<ErrorData> ReadTexts([CallerFilePath] string here = "")
    {
        var rows = new List<ErrorData>();
        var action = default(Models.Data.Error.ActionType);
        // The compiler fills in the path of the source file. The first ".." takes off the file
        // name, and the other three lead up from Calls to the folder that holds content.
        foreach (var line in File.ReadLines(Path.Combine(here, "../../../../content/masterdata/texts/errors.txt")))
        {
            // A heading such as "errors X" sets the action for the rows below it, until the next
            // heading.
            if (line.StartsWith("errors ")) action = Enum.Parse<Models.Data.Error.ActionType>(line["errors ".Length..]);
            // Only lines with exactly three columns are rows. A backslash and n in the text become
            // a line break.
            if (line.Split('|', StringSplitOptions.TrimEntries) is [var code, var name, var message])
                rows.Add(new ErrorData { id = int.Parse(code), name = name, message = message.Replace("\\n", "\n"), actionType = action });
        }
        return rows;
    }
}
