using Engine;

namespace Halvo;

public sealed partial class BattleAvatarFire : Component;
