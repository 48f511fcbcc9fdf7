using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The player's battle class as a text.</summary>
public sealed class ClassSubHeader : Component, IUiComponent
{
    [Layout] Text battleClassName = null!;

    public void Setup(UserBattleRankData? battleRank) => battleClassName.Value = $"クラス{battleRank?.classNo ?? 99}";
}
