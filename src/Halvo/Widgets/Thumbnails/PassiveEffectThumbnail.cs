using System.Linq;
using System.Numerics;
using Ardun.Collections;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A slot of a piece of gear with its effect. A tap opens a balloon that explains it; the next tap anywhere closes it.</summary>
public sealed class PassiveEffectThumbnail : BaseScript, IReusable, IUiComponent
{
    const int NameMargin = 10;

    [Layout] PassiveEffectThumbnailDetail.ArrowPivot arrowPivot = PassiveEffectThumbnailDetail.ArrowPivot.TopCenter;
    [Layout] int textWidth = 315;
    [Layout] Vector2 arrowOffset = default;
    [Layout] UiRect root = null!;

    /// <summary>Seen for every slot that the gear has.</summary>
    [Layout] SceneObject rootEffect = null!;

    [Layout] Image background = null!;

    /// <summary>Gray, then the colours of effects.</summary>
    [Layout] Sprite[] backgroundSprites = [];

    [Layout] Image noneLabel = null!;
    [Layout] SceneObject statusRoot = null!;
    [Layout] AutoNarrowText effectName = null!;
    [Layout] Text lv = null!;

    PassiveEffectThumbnailDetail? thumbnailDetail;
    Sequence? detailSequence;
    string descriptionText = "";
    bool isClickable = true;

    [Layout] public ButtonBase buttonBase { get; private set; } = null!;

    /// <summary>A slot that is not there.</summary>
    public void SetData() => SetData(null, null);

    /// <param name="passiveEffectLevelMasterId">0 for an open slot without an effect.</param>
    /// <param name="needLevel">The level at which such a slot gets one.</param>
    public void SetData(int? passiveEffectLevelMasterId, int? needLevel)
    {
        rootEffect.Active = passiveEffectLevelMasterId != null;
        if (passiveEffectLevelMasterId is not { } id)
        {
            buttonBase.SetInteractable(false);
            return;
        }
        statusRoot.Active = id != 0;
        noneLabel.Object.Active = id == 0;
        if (id == 0)
        {
            SetColor(0);
            descriptionText = needLevel is { } level ? $"Lv{level}で開放されます" : "";
        }
        else ShowEffect(PassiveEffectLevelMasterData.Get(id));
        buttonBase.SetInteractable(isClickable && (id != 0 || needLevel != null));
    }

    /// <param name="gear">Null shows no slot.</param>
    /// <param name="index">From 1.</param>
    public void SetData(UserBattleItemData? gear, int index)
    {
        var id = gear?.GetPassiveEffectLevelMasterId(index);
        int? needLevel = null;
        if (id == 0 && gear!.battleItemPassiveEffectSetId is { } set)
            needLevel = BattleItemPassiveEffectSetData.Get(set).Where(row => row.GetPassiveEffectLevelMasterId(index) >= 1).Min(row => (int?)row.battleItemLevel);
        SetData(id, needLevel);
    }

    public void SetClickable(bool flag)
    {
        isClickable = flag;
        buttonBase.SetInteractable(flag);
    }

    public void SetWidth(float width)
    {
        root.Width = width;
        effectName.SetMaxLength(width - NameMargin);
    }

    [Layout]
    public void OnClickThumbnail()
    {
        if (thumbnailDetail != null)
        {
            // Taken back while it was closing.
            if (detailSequence == null) return;
            detailSequence.Kill();
            detailSequence = null;
        }
        else
        {
            buttonBase.SetInteractable(false);
            thumbnailDetail = SceneObject.Instantiate(Assets.Load<PassiveEffectThumbnailDetail>("Prefabs/Thumbnails/PassiveEffectThumbnailDetail")!, root.Object);
            thumbnailDetail.Rect.LocalPosition = Vector3.Zero;
            thumbnailDetail.Setup(root, descriptionText, textWidth, arrowPivot, arrowOffset);
        }
        Managers.Get<ThumbnailDetailManager>().Register(this);
        thumbnailDetail.Show();
    }

    public void OnCloseThumbnalDetail()
    {
        if (thumbnailDetail is not { } closing) return;
        detailSequence = closing.Hide().OnComplete(() =>
        {
            detailSequence = null;
            thumbnailDetail = null;
            if (!closing.IsGone()) closing.Object.Destroy();
            if (!this.IsGone()) buttonBase.SetInteractable(isClickable);
        });
    }

    public void Cleanup()
    {
    }

    public void Reset()
    {
    }

    /// <summary>What is missing stays as it was.</summary>
    void ShowEffect(PassiveEffectLevelMasterData? level)
    {
        if (level == null) return;
        if (PassiveEffectMasterData.Get(level.passiveEffectMasterId) is { } effect)
        {
            effectName.Value = effect.name;
            SetColor((int)effect.backgroundColor);
        }
        lv.Value = "Lv." + level.level;
        descriptionText = level.description;
    }

    void SetColor(int color) => background.ReplaceSprite(color >= 0 && color < backgroundSprites.Length ? backgroundSprites[color] : null);
}
