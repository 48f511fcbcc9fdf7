using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>At the first visit she shows the shelf and the book of wishes.</summary>
public sealed partial class CollectionTopScene
{
    static readonly System.Numerics.Vector2 Shape = new(1, 0.5f);

    void PlayFirstTimeTutorial()
    {
        guide.SpotlightSetAsFirstSibling();
        guide.character.ShowAndPlay(NpcWordsMasterData.GetDatas("first_time_collection_1"), onPlayed: () =>
        {
            var showing = new ShieldObject(ShieldObject.Type.Clear);
            ShowButtons().OnEnd(() =>
            {
                showing.Dispose();
                Explain(0, "first_time_collection_2", () => Explain(1, "first_time_collection_3", EndExplaining));
            });
        });
    }

    void Explain(int button, string lines, System.Action next)
    {
        guide.character.ClearSerif();
        var target = _buttonsShowHides[button];
        guide.character.RaiseBalloon(target.Rect);
        TutorialUtil.SetTag(TutorialManager.TagName.Tutorial1, target.Object);
        guide.SpotlightShow(TutorialManager.TagName.Tutorial1, target.Rect, () =>
        {
            // Her balloon wants to be tapped.
            guide.EnableRaycasts();
            guide.character.Play(NpcWordsMasterData.GetDatas(lines), next);
        }, shape: Shape);
    }

    void EndExplaining() => guide.SpotlightHide(() => guide.character.Play(NpcWordsMasterData.GetDatas("first_time_collection_4"), () =>
    {
        _characterShowHide.ShowImmediately();
        guide.character.SerifHideImmediately();
        guide.character.Hide(() =>
        {
            guide.EnableRaycasts();
            UpdateTime();
            _serif.Say("collection_top", _charaImage);
        });
    }));
}
