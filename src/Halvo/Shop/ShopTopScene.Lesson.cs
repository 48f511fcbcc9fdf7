/*
 * Leads a new player through the shop by a chain of callbacks, each step starting the next. The
 * guide's character greets, the doors slide in, Explain lights door 0 and then door 1, and
 * EndExplaining hands over to the stall's own keeper. The stall must have been fetched into
 * commonScene before.
 */
using System;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>At the first visit the keeper comes out and explains his two doors.</summary>
public sealed partial class ShopTopScene
{
    /// <summary>Where he stands at every later visit, beside his doors.</summary>
    const float KeeperX = 75;

    static readonly Vector2 Shape = new(1, 0.5f);

    static TutorialManager Guide => BaseScene.instance!.tutorialManager;

    void PlayFirstTimeTutorial()
    {
        // The guide's character speaks in his place, so the stall's keeper must not stand there
        // too.
        commonScene.characterShowHide.HideImmediately();
        Guide.SpotlightSetAsFirstSibling();
        Guide.character.ShowAndPlay(NpcWordsMasterData.GetDatas("first_time_shop_1"), offsetX: KeeperX, onPlayed: () =>
        {
            // Nothing can be tapped until both the doors are in and the spotlight can find them at
            // rest.
            var showing = new ShieldObject(ShieldObject.Type.Clear);
            ShowButtons().OnEnd(() =>
            {
                showing.Dispose();
                Explain(0, "first_time_shop_2", () => Explain(1, "first_time_shop_3", EndExplaining));
            });
        });
    }

    void Explain(int door, string lines, Action next)
    {
        Guide.character.ClearSerif();
        var target = buttonsShowHides[door];
        TutorialManager.SetTag(TutorialManager.TagName.Tutorial1, target.Object);
        Guide.SpotlightShow(TutorialManager.TagName.Tutorial1, target.Rect, () =>
        {
            // His balloon wants to be tapped.
            Guide.EnableRaycasts();
            Guide.character.Play(NpcWordsMasterData.GetDatas(lines), next);
        }, shape: Shape);
    }

    void EndExplaining() => Guide.SpotlightHide(() => Guide.character.Play(NpcWordsMasterData.GetDatas("first_time_shop_5"), () =>
    {
        // Put back before the guide's character leaves, so that the counter is not empty in
        // between.
        commonScene.characterShowHide.ShowImmediately();
        Guide.character.SerifHideImmediately();
        Guide.character.Hide(() =>
        {
            Guide.EnableRaycasts();
            commonScene.PlaySerif();
            ShowCampaign();
        });
    }));
}
