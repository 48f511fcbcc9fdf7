namespace Halvo;

public sealed class SymbolScene : UnbuiltScene
{
    public enum Style { User = 0, Team = 1 }

    public enum Mode { List = 0 }

    public sealed record Param(Style style, Mode mode);
}
