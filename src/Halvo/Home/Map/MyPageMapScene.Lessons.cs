using System;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The town shows a new player the house he is sent to, and once explains itself.</summary>
public sealed partial class MyPageMapScene
{
    const int GuideNpcId = 9000;

    /// <summary>From the edge of a button, where its line begins, so that the light falls on all of it and on no other.</summary>
    static readonly Vector2 ToMiddle = new(176, 0), FlatLight = new(1.12f, 0.38f);

    /// <summary>Where the player is sent, if he is.</summary>
    Area PlaceToGo =>
        !TutorialUtil.GetIsCleared(TutorialUtil.GachaEnd) ? Area.G_Gacha
        : TutorialUtil.GetIsCleared(TutorialUtil.ArenaStart) && !TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete) ? Area.G_Arena
        : guide.unionTutorialStarted && !TutorialUtil.GetIsCleared(TutorialUtil.UnionTalkEnd) ? GetAreaFromFactionId(myFactionId)
        : Area.None;

    static bool ExplainsItself => TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete) && !TutorialUtil.GetIsCleared(TutorialUtil.MapEnd);

    void StartLesson(Sequence entrance)
    {
        if (PlaceToGo == Area.None && !ExplainsItself) return;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        entrance.OnComplete(() =>
        {
            wait.Dispose();
            if (PlaceToGo is not Area.None and var place)
            {
                var button = ButtonOf(place);
                TutorialUtil.SetTag(TutorialManager.TagName.Tutorial1, button.Object);
                guide.SpotlightShow(TutorialManager.TagName.Tutorial1, button.center, handDirection: TutorialHand.Direction.DownRight, handOffset: new(160, -20), sizeRate: 1.5f, offset: ToMiddle, shape: FlatLight);
            }
            else
            {
                // Nobody walks off while this is stored.
                var hold = new ShieldObject(ShieldObject.Type.Clear);
                TutorialUtil.Clear(TutorialUtil.MapStart).OnCompleted(_ =>
                {
                    if (!this.IsGone() && Object.Active) ExplainTown();
                    hold.Dispose();
                });
            }
        }).OnEnd(wait.Dispose);
    }

    void ExplainTown()
    {
        guide.SpotlightSetAsFirstSibling();
        Say(1, null, () => Say(2, ButtonOf(Area.G_Arena).center, () => Say(3, ButtonOf(Area.G_Gacha).center, () => Say(4, null, () =>
            guide.character.Hide(static () => TutorialUtil.Clear(TutorialUtil.MapEnd))))));
    }

    MapButton ButtonOf(Area area) => Array.Find(mapButtons, button => button.area == area)!;

    void Say(int situation, UiRect? place, Action next)
    {
        var lines = NpcWordsMasterData.GetDatas("tutorial_mypage_map_first_tutorial", GuideNpcId, situation);
        if (situation == 1) guide.character.ShowAndPlay(lines, onPlayed: next);
        else if (place == null) guide.character.Play(lines, next);
        else guide.SpotlightShow(TutorialManager.TagName.TutorialCharacter, place, () => guide.character.Play(lines, () => guide.SpotlightHide(next)), sizeRate: 1.5f, offset: ToMiddle, shape: FlatLight);
    }
}
