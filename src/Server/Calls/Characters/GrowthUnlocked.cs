using Halvo.Models.Data;

namespace Halvo.Server;

sealed class GrowthUnlocked() : GetCall("character/growth/unlocked")
{
    public override object Answer(Request request) => new CharacterGrowthUnlockedResponse { growthTreeMasterIds = [.. Owned.Fighter(request).Nodes] };
}
