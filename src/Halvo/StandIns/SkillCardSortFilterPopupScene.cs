using System;
using Ardun.Scene;

namespace Halvo;

public sealed class SkillCardSortFilterPopupScene : SceneRoot
{
    public static void Open(SceneManager sceneManager, Param param) => param.onChange(param.filterAndSortData);

    public sealed record Param(SkillCardFilterAndSortData filterAndSortData, Action<SkillCardFilterAndSortData> onChange);
}
