using Xunit;

namespace Halvo.Tests.Tutorial;

public class BattleTutorialTaskTests
{
    [Fact]
    public void ConversationIsDoneBehindItsLastLineOnly()
    {
        var talk = new BattleTutorialTaskViewDirection(new BattleTutorialDirection("a", 1), new BattleTutorialDirection("b", 1));
        Assert.True(talk.MoveNext());
        Assert.Equal("a", talk.GetCurrent()!.description);
        Assert.True(talk.MoveNext());
        Assert.Equal("b", talk.GetCurrent()!.description);
        talk.Viewed();
        Assert.False(talk.isDone);
        Assert.False(talk.MoveNext());
        talk.Viewed();
        Assert.True(talk.isDone);
    }

    [Fact]
    public void FullGaugeCountsFromItsWaveOn()
    {
        var task = new BattleTutorialTaskFillBrustGauge(preventUntilWave: 2);
        task.Filled(1, 1);
        Assert.False(task.isDone);
        task.Filled(0.9f, 2);
        Assert.False(task.isDone);
        task.Filled(1, 3);
        Assert.True(task.isDone);
    }

    [Fact]
    public void HelpThatWasNotAnnouncedIsNoHelp()
    {
        var task = new BattleTutorialTaskInvokeAdditionalAttack();
        task.Invoked();
        Assert.False(task.isDone);
        task.Invoking();
        task.Invoked();
        Assert.True(task.isDone);
    }
}
