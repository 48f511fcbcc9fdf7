using System.Globalization;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>Place, emblem, name and score. The own row shines.</summary>
public sealed class RankingListItem : ResizableScrollListItem<RankingListData>
{
    static readonly Vector2 contentSize = new(818, 94);

    [Layout] Image background = null!;
    [Layout] Sprite otherSprite = null!;
    [Layout] Sprite ownSprite = null!;
    [Layout] Image medal = null!;
    [Layout] SceneObject crown = null!;
    [Layout] Text rank = null!;
    [Layout] SceneObject symbolRoot = null!;
    [Layout] Text name = null!;
    [Layout] Text scoreTitle = null!;
    [Layout] Text score = null!;

    Symbol? symbol;

    public override Vector2 OnUpdateSize() => contentSize;

    protected internal override void OnDidUpdateData()
    {
        var row = data!;
        background.Sprite = row.isMe ? ownSprite : otherSprite;
        medal.Color = Color.Parse(row.rank switch { 1 => "#FFC21A", 2 => "#C9D6E6", 3 => "#E0935A", _ => "#2B2435" });
        crown.Active = row.rank == 1;
        rank.Value = row.rank.ToString(Const.ThreeDigitComma, CultureInfo.InvariantCulture);
        symbol ??= Symbol.Create(symbolRoot);
        if (row.teamSymbol is { } team) symbol.Setup(team);
        else if (row.userSymbol is { } user) symbol.Setup(user);
        name.Value = row.name;
        name.Color = scoreTitle.Color = row.isMe ? Const.HalvoBlack : Const.HalvoWhite;
        scoreTitle.Value = row.tabType switch
        {
            RankingListPopupScene.TabType.Weekly => "スコア",
            RankingListPopupScene.TabType.Merit => "貢献度",
            _ => "チーム獲得貢献度",
        };
        score.Value = row.score.ToString(Const.ThreeDigitComma, CultureInfo.InvariantCulture) + (row.tabType == RankingListPopupScene.TabType.Weekly ? "" : "pt");
        score.Color = row.isMe ? Const.HalvoAlert : HouseColours.Yellow;
        base.OnDidUpdateData();
    }

    [Layout] void OnClickListItem() => Managers.Get<SceneManager>().GetScene<RankingListPopupScene>()?.OpenProfile(data!);
}
