using Halvo.Models.Data;

namespace Halvo;

public sealed class FactionTopScene : UnbuiltScene
{
    public enum DisplayView { BattleList = 1, Vote = 7 }

    public sealed record Param(DisplayView displayView, FactionTopInfoResponse? response, string fromScene);
}
