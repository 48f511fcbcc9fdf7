/*
 * Animates a picture or a skill card that appears, turns white and flies to the zero position.
 * SetAnchor gives the resting place and Setup the content, and both have to come before
 * PlayFusion, which builds one sequence out of the moves and fades. Setup leaves the white overlay
 * that fits the content in _currentShineGroup, where PlayFusion picks it up. Prepare hides
 * everything, and Stop ends the sequence before it hides.
 */
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Something that an enhancement consumes: it appears beside the card, brightens and flies into it.</summary>
public sealed class SkillCardEnhanceAnimationMaterial : BaseScript, IUiComponent
{
    const float Nearer = 65;
    const double Appearing = 1 / 6.0;
    const double Flying = 0.125;

    [Layout] CanvasGroup _rootGroup = null!;
    [Layout] Image _image = null!;
    [Layout] Image _imageShine = null!;
    [Layout] CanvasGroup _imageShineGroup = null!;
    [Layout] HalvoSkillCardBase _card = null!;
    [Layout] HalvoSkillCardBase _cardShine = null!;
    [Layout] CanvasGroup _cardShineCanvasGroup = null!;

    /// <summary>Shows only the outline of a picture, in white.</summary>
    internal static Material? WhiteShape => Assets.Load<Material>("UI/WhiteShape");

    CanvasGroup? _currentShineGroup;
    Vector2 _baseAnchorPosition;
    Sequence? _seq;

    /// <summary>Stands there until it flies.</summary>
    public void SetAnchor(UiRect anchor)
    {
        // Takes over the anchor's Position, then reads the same place back as AnchoredPosition,
        // because PlayFusion reckons in that space.
        Rect.Position = anchor.Position;
        _baseAnchorPosition = Rect.AnchoredPosition;
    }

    public void Setup(Param param)
    {
        // With neither set, the earlier content and its shine group stay as they were.
        if (param.sprite == null && param.skill == null)
        {
            Debug.LogError("パラメーターに何も設定されてないぞ");
            return;
        }
        var isCard = param.sprite == null;
        _image.Object.Active = _imageShineGroup.Object.Active = !isCard;
        _card.Object.Active = _cardShineCanvasGroup.Object.Active = isCard;
        _currentShineGroup = isCard ? _cardShineCanvasGroup : _imageShineGroup;
        if (isCard)
        {
            Show(_card, param.skill!);
            Show(_cardShine, param.skill!);
        }
        else
        {
            _image.ReplaceSprite(param.sprite);
            _imageShine.ReplaceSprite(param.sprite);
        }
    }

    public void Prepare() => _rootGroup.Alpha = _imageShineGroup.Alpha = _cardShineCanvasGroup.Alpha = 0;

    public void PlayFusion()
    {
        // Nothing to play until a Setup has succeeded.
        if (_currentShineGroup is not { } shine) return;
        _seq?.Kill();
        // Starts 65 closer to zero than the resting place: an anchor at (300, 0) gives (235, 0). A
        // zero vector has no direction and Normalize would yield NaN, hence the check.
        Rect.AnchoredPosition = _baseAnchorPosition - Nearer * (_baseAnchorPosition == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(_baseAnchorPosition));
        Rect.LocalScale = new Vector3(0.6f);
        _rootGroup.Alpha = shine.Alpha = 0;
        // It fades in and grows by about 0.17 and rests at 0.5. The white overlay comes in between
        // 0.25 and about 0.42. From 0.5 to 0.625 it flies to zero while the whole group fades out.
        _seq = new Sequence()
            .Insert(0, Rect.MoveTo(_baseAnchorPosition, 0.5).Ease(Ease.OutCubic))
            .Insert(0, Rect.ScaleTo(1, Appearing))
            .Insert(0, _rootGroup.FadeTo(1, Appearing))
            .Insert(0.25, shine.FadeTo(1, Appearing))
            .Insert(0.5, Rect.MoveTo(Vector2.Zero, Flying))
            .Insert(0.5, _rootGroup.FadeTo(0, Flying).Ease(Ease.InOutQuart))
            .OnComplete(() => _rootGroup.Alpha = 0);
    }

    public void Stop()
    {
        // Killed first, since a running sequence would go on writing the alphas that Prepare sets
        // to zero.
        _seq?.Kill();
        Prepare();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _imageShine.Material = WhiteShape;
        _cardShine.SetMaterial(WhiteShape);
    }

    static void Show(HalvoSkillCardBase view, SkillCardData card)
    {
        view.UpdateLayout(card.skillMasterData!, rarityStarVisible: true);
        view.UpdateSkillValue(card.skillValueType, card.GetSkillValueForDisplay(card.equippedCharacterId));
    }

    /// <summary>A picture or a card.</summary>
    public sealed class Param
    {
        public Param(Sprite sprite) => this.sprite = sprite;

        public Param(SkillCardData skill) => this.skill = skill;

        public Sprite? sprite { get; }

        public SkillCardData? skill { get; }
    }
}
