using System.Collections;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>At a first visit somebody of the own faction explains the screen: he says a word, then puts one part after the other into the light.</summary>
/// <param name="key">What the keys of his lines begin with; they are numbered from 1.</param>
public sealed class FactionLesson(string key, TutorialCharacter.BalloonSide side = TutorialCharacter.BalloonSide.Left, Vector2 place = default, float scale = 1)
{
    const float Raised = 330, Low = -1;

    readonly TutorialManager guide = Managers.Get<TutorialManager>();

    string[]? _names;
    int _number;

    /// <param name="names">Of the lines, where they have names instead of numbers.</param>
    public FactionLesson(string key, Vector2 place, params string[] names) : this(key, place.X > 0 ? TutorialCharacter.BalloonSide.Right : TutorialCharacter.BalloonSide.Left, place) => _names = names;

    /// <summary>A lesson that breaks off leaves nothing behind.</summary>
    public static IEnumerator Run(IEnumerator steps)
    {
        var isComplete = false;
        try
        {
            yield return steps;
            isComplete = true;
        }
        finally
        {
            if (!isComplete)
            {
                var guide = Managers.Get<TutorialManager>();
                guide.SpotlightHideImmediately();
                guide.ResetCharacter();
            }
        }
    }

    public IEnumerator Begin()
    {
        guide.SpotlightSetAsFirstSibling();
        var isOver = false;
        guide.character.ShowAndPlay(Next(), onPlayed: () => isOver = true, alpha: 0.5f, offsetX: place.X, offsetY: place.Y, scale: new(scale), side: side);
        while (!isOver) yield return null;
    }

    public IEnumerator Explain(UiRect part, float sizeRate = 1, Vector2? shape = null)
    {
        var isOver = false;
        guide.character.tutorialShield.Alpha = 0;
        guide.character.ClearSerif();
        guide.character.RaiseBalloon(part.Position.Y < Low ? Raised : 0);
        TutorialUtil.SetTag(TutorialManager.TagName.Tutorial1, part.Object);
        guide.SpotlightShow(TutorialManager.TagName.Tutorial1, part, () =>
        {
            // His balloon wants to be tapped.
            guide.EnableRaycasts();
            guide.character.Play(Next(), () => isOver = true);
        }, sizeRate: sizeRate, shape: shape);
        while (!isOver) yield return null;
    }

    /// <summary>He leaves with his last line.</summary>
    public IEnumerator End()
    {
        var isOver = false;
        guide.SpotlightHide(() => guide.character.Play(Next(), () => guide.character.Hide(() => isOver = true)));
        while (!isOver) yield return null;
        guide.EnableRaycasts();
    }

    System.Collections.Generic.List<NpcWordsMasterData> Next() => NpcWordsMasterData.GetDatas($"{key}_{_names?[_number++] ?? $"{++_number}"}", null, MyUserData.Instance!.user.factionId);
}
