using System.Globalization;
using System.Linq;
using Engine;
using Xunit;

namespace Halvo.Tests.Presentation.Compositions;

public sealed class StateMachineTests : HostTest
{
    const string States = """
        <AfterEffectsStateMachine animations="#lock #lockToGo #go #once">
          <CompositionView id="lock"/>
          <CompositionView id="lockToGo"/>
          <CompositionView id="go"/>
          <CompositionView id="once"/>
        </AfterEffectsStateMachine>
        """;

    /// <summary>
    /// "name" moves at once, "name?" at the next loop or end, "-" and "-?" stop, a number lets frames pass. All states last ten frames;
    /// "lock" and "go" loop, "lockToGo" hands over to "go". Expected is what shows after each step, "." for nothing.
    /// </summary>
    [Theory]
    [InlineData("lock 5 go? 4 3", "lock lock lock lock go")]
    [InlineData("lock lockToGo once? 14", "lock lockToGo lockToGo go")]      // the automatic follower wins over a request
    [InlineData("lock -? 5 8", "lock lock lock .")]
    [InlineData("lock - 3 lock", "lock . . lock")]
    [InlineData("lock once 14", "lock once .")]                              // reached from another state: gone at its end
    [InlineData("once 14", "once once")]                                     // started from nothing: stays with its last pose
    [InlineData("lock go missing", "lock go .")]
    [InlineData("missing missing? -", ". . .")]
    public void Moves(string steps, string expected)
    {
        LayoutTypes.Register(typeof(AfterEffectsStateMachine).Assembly);
        var machine = SceneObject.Instantiate(LayoutReader.Read("States", States, "States.xml")).Get<AfterEffectsStateMachine>()!;
        foreach (var state in machine.Object.GetAllBelow<CompositionView>(true))
            state.Show(Composition.Parse("Test.comp", state.name is "lock" or "go" ? "cut 0+10 loop" : "cut 0+10"));
        machine.AddAutoTransition("lockToGo", "go");
        machine.AddAutoTransition("lockToGo2", "go");
        Assert.Equal(expected, string.Join(" ", steps.Split(' ').Select(step => Do(machine, step))));
    }

    string Do(AfterEffectsStateMachine machine, string step)
    {
        if (int.TryParse(step, NumberStyles.None, CultureInfo.InvariantCulture, out var frames))
            for (var i = 0; i < frames; i++) Host.Step(1 / 30f);
        else if (step[0] == '-') machine.Stop(step.EndsWith('?'));
        else machine.RequestMove(step.TrimEnd('?'), step.EndsWith('?'));
        Assert.Equal(machine.currentName == null ? 0 : 1, machine.Object.GetAllBelow<CompositionView>(false).Count);
        return machine.currentName ?? ".";
    }
}
