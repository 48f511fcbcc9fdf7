using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The column of buttons, and the way between the whole town and a street of it.</summary>
public sealed partial class MyPageMapScene
{
    const double MoveDuration = 0.3;

    /// <summary>The marks of a street lie left of the middle, beside the buttons.</summary>
    static readonly Vector2 BesideButtons = new(500, 50);

    Sequence? buttonSequence;
    Area selectGlobalArea;
    bool isPlayingMapMovingAnimation;

    void SetupButtons(List<Area> areaList)
    {
        for (var i = 0; i < mapButtons.Length; i++)
        {
            mapButtons[i].Object.Active = i < areaList.Count;
            if (!mapButtons[i].Object.Active) continue;
            var area = areaList[i];
            mapButtons[i].Setup(area, GetAreaName(area), GetAreaFacility(area), GetNotice(area), OnClickMapButton, GetUnlocked(area));
            mapButtons[i].Select(false);
        }
    }

    /// <summary>They come in one after the other.</summary>
    void ShowMapButtons(Sequence sequence)
    {
        sequence.Call(() =>
        {
            foreach (var button in mapButtons) button.HideImmediately();
        });
        sequence.Wait(0.2).Join(buttonUi.Show()).Wait(0.1);
        foreach (var button in mapButtons) sequence.Join(button.Show()).Wait(0.1);
    }

    Vector2 GetCenter(List<Area> localAreas)
    {
        var places = settings.Where(icon => localAreas.Contains(icon.area)).Select(icon => icon.root.AnchoredPosition + icon.Rect.AnchoredPosition).ToList();
        return places.Aggregate(Vector2.Zero, (sum, place) => sum + place) / places.Count + BesideButtons;
    }

    void GotoLocalMap(Area globalArea, List<Area> localAreas, bool immediate)
    {
        isPlayingMapMovingAnimation = !immediate;
        ForgetChoice();
        selectGlobalArea = globalArea;
        SetLocalIconActive(localAreas, immediate);
        buttonSequence?.Finish();
        var place = -GetCenter(localAreas);
        if (immediate)
        {
            PlaceMap(place, MapLocalScale);
            SetupButtons(localAreas);
            return;
        }
        generalHeader.ShowTitleWithAnimation(GetAreaName(globalArea));
        Move(place, MapLocalScale, localAreas).OnComplete(() => isPlayingMapMovingAnimation = false);
    }

    void BackToGlobalMap()
    {
        generalHeader.ShowTitleWithAnimation("街マップ");
        ForgetChoice();
        SetGlobalMapIconActive(myFactionId, onlyMyFactionAndShopAndGacha: false);
        SetGlobalButtonActive();
        selectGlobalArea = Area.None;
        buttonSequence?.Finish();
        Move(mapDefaultPos, MapGlobalScale, globalAreaList);
    }

    Sequence Move(Vector2 place, float scale, List<Area> areas)
    {
        var move = buttonSequence = new Sequence().Append(buttonUi.Hide());
        var size = new Vector3(scale, scale, 1);
        move.Append(mapTransform.MoveTo(place, MoveDuration)).Join(mapTransform.ScaleTo(size, MoveDuration));
        move.Join(mapContentTransform.MoveTo(place, MoveDuration)).Join(mapContentTransform.ScaleTo(size, MoveDuration));
        move.Call(() => SetupButtons(areas));
        ShowMapButtons(move);
        return move;
    }
}
