using Engine;

namespace Halvo;

public sealed partial class BattleRangeTileBorder : Component;
