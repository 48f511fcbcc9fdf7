using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>An episode: its title before a picture, one mark for each scenario, and why it is still closed.</summary>
public sealed class StoryEpisodeListItem : StoryRow<StoryEpisodeListData>
{
    static readonly Color closed = Color.Parse("#A9A2B3"), open = Color.Parse("#4A3F58"), loading = Color.Parse("#5A5068");

    [Layout] ButtonBase button = null!;
    [Layout] UIMeshPolygon picture = null!;
    [Layout] Sprite? heroGround = null;
    [Layout] Image border = null!;
    [Layout] Sprite plainBorder = null!;
    [Layout] Sprite newBorder = null!;
    [Layout] Text subTitle = null!;
    [Layout] Text title = null!;
    [Layout] List<Image> marks = [];
    [Layout] SceneObject clearedImage = null!;
    [Layout] SceneObject newImage = null!;
    [Layout] StoryLockLabel lockLabel = null!;
    [Layout] HalvoRemainTimeIcon remain = null!;
    [Layout] HeroPortrait portrait = null!;

    readonly PictureSlot slot = new();

    public override Vector2 OnUpdateSize() => new(754, 136);

    protected internal override void OnDidUpdateData()
    {
        base.OnDidUpdateData();
        var row = data!;
        (title.Value, subTitle.Value) = (row.title, row.subTitle);
        title.Color = row.isPlayable ? HouseColours.Paper : closed;
        subTitle.Color = row.isPlayable ? HouseColours.Yellow : closed;
        for (var i = 0; i < marks.Count; i++)
        {
            marks[i].Object.Active = i < row.total;
            marks[i].Color = i < row.cleared ? HouseColours.Yellow : open;
        }
        border.Sprite = row.isNew ? newBorder : plainBorder;
        newImage.Active = row.isNew;
        clearedImage.Active = row.isCleared;
        remain.Show(row.isNew ? null : row.term);
        lockLabel.Show(row.isPlayable ? null : row.lockMessage);
        button.SetInteractable(row.isPlayable);
        ShowPicture();
    }

    protected override void OnDidClearData() => slot.Dispose();

    protected override void OnDestroy()
    {
        slot.Dispose();
        base.OnDestroy();
    }

    void ShowPicture()
    {
        var row = data!;
        portrait.Object.Active = row.hero != null;
        picture.ReplaceSprite(row.hero == null ? null : heroGround);
        picture.Color = row.hero?.GetColour() ?? loading;
        if (row.hero != null)
        {
            portrait.Show(row.hero);
            return;
        }
        slot.Load(token => row.load(picture.Object, token), sprite =>
        {
            if (sprite == null || data != row) return;
            picture.Color = Color.White;
            picture.ReplaceSprite(sprite);
        });
    }

    [Layout] void OnClickEpisodeButton() => data?.onClick(data);
}
