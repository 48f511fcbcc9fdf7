/*
 * Checks that the debug battle configuration reports changes through onChange, for single values
 * as well as for list entries, and that CommandLineArgs copes with missing or odd values. The
 * arguments land in static members, which outlive a call of Initialize.
 */
using Ardun.Data;
using Xunit;

namespace Halvo.Tests.Developer;

public sealed class BattleConfigTests
{
    [Fact]
    public void Every_change_is_told_once()
    {
        var (config, told) = (new DebugBattleStartConfig(), 0);
        config.onChange = () => told++;
        config.level.value = config.level;
        config.myCharacterMasterIds[1] = 5;
        config.enemyCharacterMasterIds.Clear();
        config.enemyCharacterMasterIds.Clear();
        Assert.Equal(3, told);
        Assert.Equal([0, 5, 0], config.myCharacterMasterIds);
    }

    /// <summary>What cannot be read is examined as a word of its own.</summary>
    [Fact]
    public void The_command_line_is_read_as_far_as_it_makes_sense()
    {
        CommandLineArgs.Initialize(["-fps", "-pve", null, "-subdomain", "-gvg", "-root"]);
        // The word -pve is no number, so fps is 0 and the word counts as a switch; -subdomain
        // takes whatever follows, so -gvg does not count as one.
        Assert.Equal((0, true, false, "-gvg", "."), (CommandLineArgs.fps, CommandLineArgs.autoPve, CommandLineArgs.autoGvg, CommandLineArgs.subdomain, CommandLineArgs.root));
        CommandLineArgs.Initialize(["-gvg", "-fps", "24", "-subdomain"]);
        // Nothing follows the last word, so subdomain keeps its value from the first call.
        Assert.Equal((24, true, "-gvg"), (CommandLineArgs.fps, CommandLineArgs.autoGvg, CommandLineArgs.subdomain));
    }
}
