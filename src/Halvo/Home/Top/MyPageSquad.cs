using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Those who fight beside the leader, standing in the street behind him.</summary>
public sealed class MyPageSquad : Component, IUiComponent
{
    /// <summary>From the front to the back; each looks towards the middle.</summary>
    [Layout] UiRect[] places = [];

    [Layout] float figureSize = 150;
    [Layout] int order = 0;

    readonly List<HalvoAvatarController> figures = [];
    CancellationToken? loading;

    public void Load(UserinfoResponse player)
    {
        Clear();
        var token = loading = new CancellationToken();
        var used = player.GetLastUseCharacters().OfType<CharacterLargeData>();
        var mates = used.Concat(player.characters).DistinctBy(character => character.id).Skip(1);
        foreach (var (mate, place) in mates.Zip(places))
        {
            HalvoAvatarController.CreateAsync(mate, token).OnCompleted(made =>
            {
                if (!made.Success) return;
                if (token.IsCancellationRequested || place.IsGone()) HalvoAvatarController.Destroy(made.Result);
                else Place(made.Result!, place);
            });
        }
    }

    public void Clear()
    {
        loading?.Cancel();
        foreach (var figure in figures) HalvoAvatarController.Destroy(figure);
        figures.Clear();
    }

    protected override void OnDestroy() => Clear();

    void Place(HalvoAvatarController figure, UiRect place)
    {
        figures.Add(figure);
        figure.Object.SetParent(place.Object);
        figure.Object.Placement.LocalPosition = Vector3.Zero;
        figure.Object.Placement.LocalScale = new Vector3(figureSize, figureSize, 1);
        figure.sortingOrder = order;
        if (place.X < 0) figure.SetDirectionRight();
        else figure.SetDirectionLeft();
    }
}
