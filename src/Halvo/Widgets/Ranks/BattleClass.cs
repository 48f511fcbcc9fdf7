using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The class that a player has fought his way up to, on a plate that is as wide as its number.</summary>
public sealed class BattleClass : Component, IUiComponent
{
    public const string RESOURCES_PATH = "Prefabs/ClassRank/BattleClass";
    public const string RESOURCES_NUMBER_PATH = "Prefabs/ClassRank/BattleClassNumber";

    const int UnknownClass = 99;
    const float PlateWidth = 65;

    [Layout] UiRect scaler = null!;
    [Layout] PreferredSizeDigitController number = null!;

    public UiRect rectTransform => Rect;

    public static BattleClass Create(SceneObject parent) => Create(RESOURCES_PATH, parent);

    public static BattleClass CreateNumber(SceneObject parent) => Create(RESOURCES_NUMBER_PATH, parent);

    public void Setup(UserBattleRankData? rank)
    {
        if (rank == null) Debug.LogError("UserBattleRankDataがnullです");
        number.number = rank?.classNo ?? UnknownClass;
    }

    public void Setup(UserMyProfileData user) => Setup(user.battleRank);

    public void Setup(UserMinimumData user) => Setup(user.battleRank);

    public void OnFitSize() => Rect.SetSizeDeltaX(number.preferredSize * scaler.LocalScale.X + PlateWidth);

    protected override void OnCreate() => number.onFitSize += OnFitSize;

    protected override void OnDestroy() => number.onFitSize -= OnFitSize;

    static BattleClass Create(string path, SceneObject parent)
    {
        var badge = SceneObject.Instantiate(Assets.Load<BattleClass>(path)!, parent);
        badge.Rect.LocalPosition = Vector3.Zero;
        badge.Rect.LocalScale = Vector3.One;
        return badge;
    }
}
