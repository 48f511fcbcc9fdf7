using Engine;

namespace Halvo;

public sealed partial class BattleAvatarShadow : Component;
