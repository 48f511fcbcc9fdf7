using Engine;

namespace Halvo;

public sealed class ThumbnailDetailManager : Component;
