using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What another member answers.</summary>
public sealed class BattleResultWishPlayAgainUser : BaseScript
{
    [Layout] Image background = null!;
    [Layout] SceneObject face = null!;
    [Layout] Text userName = null!;
    [Layout] Text answer = null!;

    ItemThumbnail? _thumbnail;
    bool _isSlide;

    public long userId { get; private set; }

    public void Setup(UserWithMainCharacterAvatarData member, bool wishes)
    {
        userId = member.user.id;
        background.Color = wishes ? HouseColours.Green : Color.Parse("#6A6278");
        userName.Value = member.user.name;
        answer.Value = wishes ? "もう一戦！" : "またこんど";
        if (member.mainCharacter?.characterMaster is { } character) (_thumbnail ??= ItemThumbnail.Create(ItemThumbnail.SizeType.Size72x72, face)).SetData(character);
    }

    /// <summary>Once, and only with somebody to show.</summary>
    public void SlideIn()
    {
        if (userId == 0 || _isSlide) return;
        _isSlide = true;
        Object.Active = true;
        var place = Rect.X;
        Rect.X = place - 400;
        Rect.MoveXTo(place, 0.2).Ease(Ease.InOutQuad);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Object.Active = false;
    }
}
