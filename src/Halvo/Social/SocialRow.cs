using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>As high as its words. The own one shines.</summary>
public sealed class SocialRow : ResizableScrollListItem<SocialRowData>
{
    /// <summary>What the sign of something new covers at the left edge.</summary>
    const float Sign = 30;

    const float Least = 88, Around = 66, Answer = 146, Face = 74, Portrait = 66, Edge = 24;

    static readonly Color other = Color.Parse("#352C4A");
    static readonly Color own = Color.Parse("#FFF1A6");

    [Layout] Image plate = null!;
    [Layout] SceneObject symbolRoot = null!;

    /// <summary>Behind the sign of a player; a team has a flag.</summary>
    [Layout] SceneObject disc = null!;

    [Layout] Text name = null!;
    [Layout] Text note = null!;
    [Layout] Text words = null!;
    [Layout] SceneObject fresh = null!;
    [Layout] ButtonBase button = null!;
    [Layout] GenericButton yes = null!;
    [Layout] GenericButton no = null!;

    Symbol? symbol;
    CharacterThumbnail? portrait;
    float left;
    float wide;

    public override Vector2 OnUpdateSize()
    {
        var row = data!;
        var face = HasFace(row) ? Face : 0;
        var answers = (row.yes == null ? 0 : Answer) + (row.no == null ? 0 : Answer);
        words.Rect.SetSizeDeltaX(wide - face - answers);
        note.Rect.SetAnchoredPositionX(-Edge - answers);
        words.Rect.SetAnchoredPositionX(left + face);
        name.Rect.SetAnchoredPositionX(left + face + (row.isNew && face == 0 ? Sign : 0));
        words.Value = row.words;
        return new(rectTransform.SizeDelta.X, MathF.Max(Least, words.PreferredHeight + Around));
    }

    protected override void OnInitialize() => (left, wide) = (words.Rect.AnchoredPosition.X, words.Rect.SizeDelta.X);

    protected internal override void OnDidUpdateData()
    {
        var row = data!;
        OnUpdateSize();
        plate.Color = row.isOwn ? own : other;
        name.Value = row.name;
        note.Value = row.note;
        name.Color = row.isOwn ? Const.HalvoAlert : HouseColours.Yellow;
        words.Color = note.Color = row.isOwn ? Const.HalvoBlack : Const.HalvoWhite;
        symbolRoot.Active = HasFace(row);
        disc.Active = row.user != null;
        symbol ??= Symbol.Create(symbolRoot);
        symbol.Object.Active = row.npc == null;
        if (row.team != null) symbol.Setup(row.team);
        else if (row.user != null) symbol.Setup(row.user);
        if (row.npc != null) portrait ??= CharacterThumbnail.CreateThumbnail(Portrait, symbolRoot);
        portrait?.Object.Active = row.npc != null;
        portrait?.SetData(row.npc);
        fresh.Active = row.isNew;
        button.Object.Active = row.onClick != null;
        Show(yes, row.yes);
        Show(no, row.no);
        // One answer alone stands at the edge.
        no.Rect.SetAnchoredPositionX(yes.Rect.AnchoredPosition.X - (row.yes == null ? 0 : Answer));
    }

    static bool HasFace(SocialRowData row) => row.user != null || row.team != null || row.npc != null;

    static void Show(GenericButton button, SocialRowData.Answer? answer)
    {
        button.Object.Active = answer != null;
        if (answer != null) button.text = answer.text;
    }

    [Layout] void OnClickRow() => data?.onClick?.Invoke();

    [Layout] void OnClickYes() => data?.yes?.give();

    [Layout] void OnClickNo() => data?.no?.give();
}
