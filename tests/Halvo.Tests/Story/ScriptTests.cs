using System.Linq;
using Xunit;

namespace Halvo.Tests.Story;

public sealed class ScriptTests : HostTest
{
    [Theory]
    [InlineData("やあ", "MessageShow WaitCompleted MessageNewLine")]
    [InlineData("やあ｛入力待ち｝よう", "MessageShow WaitCompleted WaitInput MessageShow WaitCompleted MessageNewLine")]
    [InlineData("｛改行｝", "MessageNewLine")]
    [InlineData("＃ やあ", "")]
    [InlineData("\n＃", "WaitCompleted WaitInput MessageNewPage")]
    [InlineData("％ジャンプ　名前：下\nやあ\n％ジャンプ先　名前：下", "JumpTo WaitCompleted MessageShow WaitCompleted MessageNewLine JumpNew")]
    public void Lines_become_commands(string lines, string expected) =>
        Assert.Equal(expected, string.Join(" ", StoryAdvCmdParser.Parse(null, "％初期化完了\n" + lines).Skip(1).Select(static command => command.GetType().Name["StoryAdvCmd".Length..])));

    [Theory]
    [InlineData("やあ", "このスクリプトでは0回")]
    [InlineData("％初期化完了\n％初期化完了", "このスクリプトでは2回")]
    [InlineData("％初期化完了\n％踊る", "line 2: 踊るは未定義")]
    [InlineData("％初期化完了\nや｛あ", "2:行目")]
    [InlineData("％初期化完了\nや｝あ", "2:行目")]
    [InlineData("％初期化完了\n％ジャンプ　名前：どこか", "2行目: ジャンプ名:どこか は登録されていません")]
    [InlineData("％初期化完了\n％ジャンプ先　名前：上\n％ジャンプ　名前：上", "3行目: ジャンプ名:上 は上の行に")]
    [InlineData("やあ\n\n％初期化完了", "2行目: このコマンドは初期化完了より下に")]
    public void Mistakes_name_their_line(string script, string message) =>
        Assert.Contains(message, Assert.Throws<StoryAdvCmdParseException>(() => StoryAdvCmdParser.Parse(null, script)).Message);
}
