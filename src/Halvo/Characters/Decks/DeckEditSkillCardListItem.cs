using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A card of the player's, in the list below the deck or under the finger.</summary>
public sealed class DeckEditSkillCardListItem : DeckEditSkillCardBase
{
    [Layout] CanvasGroup newMark = null!;
    [Layout] SceneObject shade = null!;
    [Layout] UiRect arrowRoot = null!;

    Sequence? bouncing;

    public bool isArrowUp { get; private set; }

    /// <summary>The middle of the card.</summary>
    public Vector3 animationPlace => cardRoot.Position;

    public void ShowArrow(bool isUp)
    {
        isArrowUp = isUp;
        arrowRoot.Object.Active = true;
        arrowRoot.LocalScale = new Vector3(1, isUp ? 1 : -1, 1);
        arrowRoot.Y = isUp ? 122 : -122;
    }

    /// <summary>Casts a shadow on the table.</summary>
    public void ShowLifted() => shade.Active = true;

    public void HideArrow() => arrowRoot.Object.Active = false;

    public void PlayBounce()
    {
        bouncing?.Finish();
        bouncing = new Sequence();
        foreach (var size in (float[])[0.9f, 1.1f, 1, 0.9f, 1]) bouncing.Append(cardRoot.ScaleTo(new Vector3(size * restScale, size * restScale, 1), Const.spf));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        HideArrow();
    }

    protected override void OnUpdate()
    {
        if (newMark.Object.Active && Controller is { } editor) newMark.Alpha = 0.3f + 0.7f * editor.animationGuideFactor;
    }

    protected override void OnDidDataUpdated()
    {
        base.OnDidDataUpdated();
        if (param is not { } shown) return;
        newMark.Object.Active = shown.IsNew(SyncTime.now);
        SkillCard?.SetLight(shown.cardData.IsCharaBonusEnabled(shown.edittingCharacterMaster));
    }

    protected override void Format()
    {
        bouncing?.Kill();
        base.Format();
    }
}
