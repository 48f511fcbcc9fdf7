using System;

namespace Halvo.Server;

/// <summary>What a call sees: its parameters, the caller, and the world it may change.</summary>
sealed class Request(World world, Input input, long? account)
{
    public World World => world;
    public Input Input => input;
    public DateTime Now { get; } = world.Clock.Now;
    public long AccountId => account ?? throw new InvalidOperationException("This call has no session.");

    public Master Master => world.Master;
    public Player Player => world.Player(AccountId);
    public Bank Bank => new(world, Player, Now);
    public People People => new(world, Now);
}
