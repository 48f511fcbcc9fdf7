using Engine;
using Halvo.Models.Data;

namespace Halvo;

public interface IBattleResultWindow
{
    void Show();

    void OnConnectionClose();
}

public sealed record BattleResultWindowParam(BattleProceedManagerGvg proceedManager, BattlePostInfoResponse response, Sprite? backgroundSprite);

public sealed record ArenaResultWindowParam(BattleProceedManagerGvg proceedManager, ArenaBattlePostInfoResponse response, Sprite? backgroundSprite);

