using Halvo.Models.Data;

namespace Halvo;

public sealed class CafeTransferTeamScene : TeamSearchScene, ILinkTarget
{
    public static object ReadLink(string? text, object? from)
    {
        var level = ConstData.Get("release_function_team_transfer_character_level");
        if (MyUserData.GetMaxCharacterLevel() < level)
            throw new HalvoSceneChangeException(
                $"チームに移籍、所属するには\n<color={HouseColours.Red}>キャラレベルが{level}</color>に到達している\nキャラが1人以上必要です", "チーム所属・移籍ができません");
        if (CafeTransferTopScene.IsTransferDayLimit()) throw new HalvoSceneChangeException("前回の移籍から24時間以内のため移籍できません。", "制限");
        return new Param(null, HalvoSceneChanger.From);
    }

    public sealed record Param(object? transferInfo, string fromScene);
}
