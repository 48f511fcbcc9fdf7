using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A card of the player's, in the list below the deck or under the finger.</summary>
public sealed class DeckEditSkillCardListItem : DeckEditSkillCardBase
{
    [Layout] Image newImage = null!;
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
        if (newImage.Object.Active && Controller is { } editor) newImage.Color = Color.White.WithAlpha(editor.animationGuideFactor);
    }

    protected override void OnDidDataUpdated()
    {
        base.OnDidDataUpdated();
        if (param is not { } shown) return;
        newImage.Object.Active = shown.IsNew(SyncTime.now);
        SkillCard?.SetLight(shown.cardData.IsCharaBonusEnabled(shown.edittingCharacterMaster));
    }

    protected override void Format()
    {
        bouncing?.Kill();
        base.Format();
    }
}
