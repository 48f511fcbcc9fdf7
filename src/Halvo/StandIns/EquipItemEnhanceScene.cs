using System;
using Halvo.Models.Data;

namespace Halvo;

public sealed class EquipItemEnhanceScene : SceneRoot
{
    public sealed record Param(UserBattleItemData userBattleItem, Action onCloseScene);
}
