using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// The portrait of somebody who talks. It blinks by itself once it is loaded; expression, eyes and mouth are small pictures over the
/// base picture. Refused changes return false and say why in the log.
/// </summary>
public abstract partial class CharacterImageBase : BaseScript, IUiComponent
{
    public enum EyeType { Open = 0, Close = 1 }

    public enum MouthType { Open = 0, Close = 1 }

    public enum EyeTweenType { Stoped = 0, Tweening = 1, WillStopAfterOpen = 2 }

    public enum MouthTweenType { Stoped = 0, Tweening = 1, WillStopAfterClose = 2, WillStopAfterOpen = 3 }

    /// <summary>What the number in the layout means.</summary>
    public enum IdType { Npc = 1, CharacterMaster = 2 }

    [Layout] IdType idType = IdType.Npc;
    [Layout] int id = 0;
    [Layout] bool loadOnInit = false;

    /// <summary>What lies behind the portrait takes the character's colour.</summary>
    [Layout] Graphic? ground = null;

    /// <summary>Fits the picture to the shape of the screen at each load.</summary>
    [Layout] bool fixScale = false;

    CharacterImageData? data;

    public abstract Graphic graphic { get; }

    /// <summary>The picture that is shown, without the parts over it.</summary>
    public abstract Sprite? sprite { get; }

    public NpcData? npc => data?.npcData;

    /// <summary>The base picture of the present person is shown.</summary>
    public bool isLoaded { get; private set; }

    public UiRect rectTransform => Rect;

    public UiRect imageRectTransform => graphic.Rect;

    public Material? material
    {
        get => graphic.Material;
        set
        {
            graphic.Material = value;
            var (eyes, mouth) = Overlays("material");
            eyes.Material = mouth.Material = value;
        }
    }

    public Color color
    {
        get => graphic.Color;
        set
        {
            graphic.Color = value;
            var (eyes, mouth) = Overlays("color");
            eyes.Color = mouth.Color = value;
        }
    }

    public abstract void SetImageSprite(Sprite? sprite);

    public void SetMaterialDirty() => graphic.MarkMaterial();

    public void SetImageEnable(bool enable) => graphic.Enabled = enable;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (data == null && id > 0 && loadOnInit)
        {
            if (idType == IdType.Npc) SetupByNpcId(id);
            else SetupByCharacterMasterId(id);
        }
        if (data == null) graphic.Enabled = false;
    }

    protected override void OnUpdate()
    {
        if (!isLoaded) return;
        UpdateEyes(Time.Delta);
        UpdateMouth(Time.Delta);
    }

    protected override void OnDestroy()
    {
        ct?.Cancel();
        ct = null;
    }
}
