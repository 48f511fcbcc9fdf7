using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The rank of a player in the arena: a letter, and for all but the highest a number.</summary>
public sealed class ArenaRank : Component, IUiComponent
{
    public const string RESOURCES_PATH = "Prefabs/ClassRank/ArenaRank";

    [Layout] UiRect scaler = null!;
    [Layout("text")] Image letter = null!;
    [Layout] PreferredSizeDigitController number = null!;
    [Layout] SceneObject tag = null!;

    /// <summary>From E to S.</summary>
    [Layout] Sprite[] textSprites = [];

    [Layout] int textNumberMargin = 10;

    bool isSetuped;

    public UiRect rectTransform => Rect;

    public static ArenaRank Create(SceneObject parent)
    {
        var badge = SceneObject.Instantiate(Assets.Load<ArenaRank>(RESOURCES_PATH)!, parent);
        badge.Rect.LocalPosition = Vector3.Zero;
        badge.Rect.LocalScale = Vector3.One;
        return badge;
    }

    public void Setup(UserArenaRankData? rank)
    {
        if (rank != null) Setup(rank.rankCode, rank.rankNo);
    }

    public void Setup(User.ArenaRankCode rankCode, int? rankNo)
    {
        if (rankCode == 0) return;
        isSetuped = true;
        if (textSprites.Length > 0) letter.ReplaceSprite(textSprites[(int)rankCode - 1]);
        letter.SetNativeSize();
        number.Object.Active = tag.Active = rankCode != User.ArenaRankCode.RankS;
        if (number.Object.Active) number.number = rankNo ?? 0;
    }

    public void OnFitSize() => Rect.SetSizeDeltaX((number.preferredSize + letter.PreferredWidth) * scaler.LocalScale.X - textNumberMargin);

    protected override void OnCreate()
    {
        number.onFitSize += OnFitSize;
        if (!isSetuped) number.Object.Active = tag.Active = false;
    }

    protected override void OnDestroy() => number.onFitSize -= OnFitSize;
}
