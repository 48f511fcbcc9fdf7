using Engine;

namespace Halvo;

public sealed partial class BattleTopAvatarStatus : Component;
