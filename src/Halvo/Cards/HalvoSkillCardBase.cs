using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// A skill card on any screen. Its face lies in a slot of the texture that all cards share, so a list of cards costs as much as a list
/// of pictures; without a free slot, or on wish, the face is drawn here.
/// </summary>
public partial class HalvoSkillCardBase : BaseScript, IUiComponent
{
    [Layout] UIMeshImage _meshImage = null!;
    [Layout] SkillCardRenderTextureItemBase facePrefab = null!;
    [Layout] Template? lightPrefab = null;
    [Layout] bool _unuseRendererTexture = false;

    SkillCardRenderTextureManager? _renderTextureManager;
    bool _isSkillCardManagerResource;
    SkillData? _skill;
    SceneObject? _light;
    bool _needInitialized = true;
    int _updateLayoutFrameCount = -1;

    /// <summary>Draws the face here instead of in the shared texture. Takes effect with <see cref="Initialize"/>.</summary>
    public bool unuseRendererTexture
    {
        set => _unuseRendererTexture = value;
    }

    public SkillCardRenderTextureItemBase? renderTextureItem { get; set; }

    public Color color
    {
        get => renderTextureItem.OrNull()?.color ?? Color.White;
        set
        {
            EnsureInitialized();
            if (renderTextureItem.OrNull() is { } face) face.color = value;
            _renderTextureManager.OrNull()?.SetTextureDirty();
        }
    }

    bool IsDrawnHere => !_isSkillCardManagerResource || _unuseRendererTexture;

    public void Initialize()
    {
        _needInitialized = false;
        Debug.Assert(BaseScene.instance?.skillCardRenderTextureManager != null, "skillCardRenderTextureManager is null.");
        ReleaseSlot();
        _renderTextureManager = BaseScene.instance?.skillCardRenderTextureManager;
        var face = renderTextureItem ??= SceneObject.Instantiate(facePrefab);
        RenderTexture? texture = null;
        var (position, size) = (Vector2.Zero, Vector2.Zero);
        _isSkillCardManagerResource = _renderTextureManager?.SetItem(face, out texture, out position, out size) == true;
        face.Initialize(IsDrawnHere ? null : _renderTextureManager);
        _meshImage.Enabled = !IsDrawnHere;
        if (IsDrawnHere)
        {
            face.Object.SetParent(Object);
            face.Placement.LocalPosition = Vector3.Zero;
        }
        else _meshImage.SetTexture(texture, position, size);
    }

    public void UpdateLayout(SkillData skill, bool rarityStarVisible)
    {
        _updateLayoutFrameCount = -1;
        EnsureInitialized();
        ShowFace(true);
        _skill = skill;
        renderTextureItem.OrNull()?.UpdateLayout(skill, rarityStarVisible);
        _renderTextureManager.OrNull()?.SetTextureDirty();
    }

    /// <summary>A card of a battle hand: it never shows its stars.</summary>
    public void UpdateLayout(BattleCharacterSkillData skill) => UpdateLayout(skill.skill!, rarityStarVisible: false);

    /// <summary>Shows nothing until then: lists spread the work of many cards over some frames.</summary>
    public void UpdateLayoutLater(SkillData skill, int frameCount)
    {
        if (frameCount < 1)
        {
            UpdateLayout(skill, rarityStarVisible: true);
            return;
        }
        EnsureInitialized();
        _skill = skill;
        _updateLayoutFrameCount = Time.Frame + frameCount;
        ShowFace(false);
    }

    /// <summary>Whoever wears the card's own light sees it behind the card. Character skills have none.</summary>
    public void SetLight(bool isLight)
    {
        if (_light == null && lightPrefab != null && isLight)
        {
            _light = SceneObject.Instantiate(lightPrefab, Object);
            _light.MoveToBack();
        }
        if (_light != null) _light.Active = isLight && _skill?.isCharacterSkill != true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        EnsureInitialized();
    }

    protected override void OnUpdate()
    {
        if (_updateLayoutFrameCount >= 1 && Time.Frame >= _updateLayoutFrameCount && _skill != null) UpdateLayout(_skill, rarityStarVisible: true);
    }

    protected override void OnDestroy()
    {
        ReleaseSlot();
        renderTextureItem.OrNull()?.Object.Destroy();
        base.OnDestroy();
    }

    void EnsureInitialized()
    {
        if (_needInitialized) Initialize();
    }

    void ShowFace(bool isShown)
    {
        if (!IsDrawnHere) _meshImage.Enabled = isShown;
        else if (renderTextureItem.OrNull() is { } face) face.Object.Active = isShown;
    }

    void ReleaseSlot()
    {
        if (_isSkillCardManagerResource) _renderTextureManager.OrNull()?.UnsetItem(renderTextureItem!);
        _isSkillCardManagerResource = false;
    }
}
