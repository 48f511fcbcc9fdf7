/*
 * Checks the service locator and the injector that draws on it: registering types, creating their
 * instances on demand and filling marked members. GetInstance creates what is missing and takes
 * constructor arguments from the same locator. The tests register the same types again, so they
 * need a locator in which nothing is left from another test.
 */
using System;
using Ardun.Practices.ServiceLocation;
using Engine;
using Xunit;

namespace Halvo.Tests.Core;

public sealed class ServiceLocatorTests : HostTest
{
    readonly ServiceLocator locator;

    public ServiceLocatorTests() => locator = ServiceLocator.Current;

    [Fact]
    public void ServicesAreMadeOncePerKeyWithTheirOwnServices()
    {
        locator.Register<Clock>();
        locator.Register<Radio>();
        // Registering a type again without a factory passes here; over a factory it is refused, as
        // the next test shows.
        locator.Register<Radio>(createImmediately: true);
        var radio = locator.GetInstance<Radio>();
        Assert.Same(radio, locator.GetInstance<Radio>());
        Assert.Same(locator.GetInstance<Clock>(), radio.Clock);
        Assert.NotSame(radio, locator.GetInstance<Radio>("other"));

        locator.Register<Screen>();
        // A component gets a scene object to live on, named after its type.
        Assert.Equal("Screen", locator.GetInstance<Screen>().Object.Name);
    }

    [Fact]
    public void WrongRegistrationsAreRefused()
    {
        locator.Register(() => new Clock());
        Assert.Equal($"Type '{typeof(Clock).FullName}' has already been registered.", Refused<InvalidOperationException>(() => locator.Register<Clock>()));
        Assert.Equal($"Type '{typeof(Radio).FullName}' is not registered.", Refused<ActivationException>(() => locator.GetInstance<Radio>()));
        // Two constructors and no mark: this is refused on registering already, and nothing stays
        // registered. A factory that returns null is noticed later, when the instance is asked
        // for.
        Assert.Equal("zero or more than one valid constructors have been found.", Refused<ActivationException>(() => locator.Register<Torn>()));
        Assert.False(locator.IsRegistered<Torn>());
        locator.Register<Radio>(() => null!);
        Assert.Equal("Factory returns null reference.", Refused<ActivationException>(() => locator.GetInstance<Radio>()));

        static string Refused<T>(Action action) where T : Exception => Assert.Throws<T>(action).Message;
    }

    [Fact]
    public void MarkedMembersAreFilledNowOrWhenTheirServiceAppears()
    {
        locator.Register<Clock>();
        locator.Register<Radio>();
        var own = new Clock();
        var panel = new Panel { Own = own };
        Injector.InjectDependencies(panel);
        Assert.Same(own, panel.Own);
        Assert.NotNull(panel.Inherited);
        // Radio is registered but not created yet, so both stay null. Creating it fills Later,
        // which was waiting; IfThere was settled during the injection and stays null. Clock did
        // not exist either, but the plain mark has it created.
        Assert.Null(panel.Later);
        Assert.Null(panel.IfThere);
        var radio = locator.GetInstance<Radio>();
        Assert.Same(radio, panel.Later);
        Assert.Null(panel.IfThere);
        // Clock has no Injectable mark, neither its own nor one from a base class as Panel has.
        Assert.Throws<ArgumentException>(() => Injector.InjectDependencies(own));
    }

    public sealed class Clock;

    public sealed class Screen : Component;

    public sealed class Radio
    {
        public Radio() { }

        /// <summary>
        /// Decides between the two constructors; without the mark Radio would be refused like Torn.
        /// </summary>
        [PreferredConstructor]
        public Radio(Clock clock) => Clock = clock;

        public Clock? Clock { get; }
    }

    public sealed class Torn
    {
        public Torn() { }

        public Torn(Clock clock) => _ = clock;
    }

    [Injectable]
    public abstract class PanelBase
    {
        /// <summary>
        /// Private and in the base class, so the injector has to go up the hierarchy to find it.
        /// </summary>
        [Inject] Clock? hidden = null;

        public Clock? Inherited => hidden;
    }

    public sealed class Panel : PanelBase
    {
        [Inject] public Clock? Own { get; set; }

        [Inject(Options = InjectOptions.WaitUntilAvailable)] public Radio? Later { get; set; }

        [Inject(Options = InjectOptions.NullOrUseExisting)] public Radio? IfThere { get; set; }
    }
}
