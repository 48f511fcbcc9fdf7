/*
 * Shows an emblem as three stacked images whose pictures are loaded asynchronously. A user's or
 * team's setting goes layer by layer through LoadImage and SetColor, while a faction or fixed
 * sprite fills the back layer alone through ShowBack. Each layer has a slot for its load and an
 * ImageId that lets a repeated id appear without loading. These ids must match what the images
 * hold, so Dispose forgets them, whereas ResetSymbol only cancels loads. The flag isSetuped tells
 * OnCreate that a Setup came first and must not be cleared.
 */
using System;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The emblem of a player, a team or a faction: up to three tinted pictures on top of each other.</summary>
public sealed class Symbol : Component, IUiComponent, IDisposable
{
    public const string RESOURCES_PATH = "Prefabs/Symbol/Symbol";

    static readonly Vector2 _userSize = new(180, 180);
    static readonly Vector2 _teamSize = new(270, 180);

    /// <summary>For teams without an emblem.</summary>
    [Layout] Sprite? teamNotFoundSprite = null;
    [Layout] Image layer1 = null!;
    [Layout] Image layer2 = null!;
    [Layout] Image layer3 = null!;

    bool isSetuped;
    LayerData[]? layers;

    /// <summary>From the front to the back.</summary>
    LayerData[] Layers => layers ??= [new(layer1), new(layer2), new(layer3)];

    LayerData Back => Layers[2];

    /// <summary>A new emblem that fills the parent.</summary>
    public static Symbol Create(SceneObject parent)
    {
        var symbol = SceneObject.Instantiate(Assets.Load<Symbol>(RESOURCES_PATH)!, parent);
        symbol.Rect.LocalPosition = Vector3.Zero;
        symbol.FixParentSize();
        return symbol;
    }

    public void FixParentSize()
    {
        if (Object.Parent is not { HasRect: true } parent) return;
        // The smaller ratio keeps the proportions and fits both ways: a 270 by 180 back layer in a
        // parent of 360 by 180 gives 1.33 and 1, so the scale is 1. It is worked out from the
        // sizes at this moment and doesn't follow later changes.
        var room = parent.Rect.Size / layer3.Rect.Size;
        var scale = MathF.Min(room.X, room.Y);
        Rect.LocalScale = new Vector3(scale, scale, 1);
    }

    public void SetUserSize() => SetSize(_userSize);

    /// <summary>Behind the signs of a team stands a flag.</summary>
    public void SetTeamSize() => SetSize(_teamSize);

    public void Setup(UserSymbolSettingData? setting)
    {
        if (setting == null) Clear();
        else Setup(
            ImageOf(setting.userSymbolMasterId1), ImageOf(setting.userSymbolMasterId2), ImageOf(setting.userSymbolMasterId3),
            setting.colorId1, setting.colorId2, setting.colorId3);

        // A missing id and an id without a master row both become null, which hides the layer in
        // LoadImage.
        static int? ImageOf(int? id) => id is { } known ? UserSymbolMasterData.Get(known)?.imageId : null;
    }

    public void Setup(TeamSymbolSettingData? setting)
    {
        if (setting == null) Clear();
        else Setup(
            ImageOf(setting.teamSymbolMasterId1), ImageOf(setting.teamSymbolMasterId2), ImageOf(setting.teamSymbolMasterId3),
            setting.colorId1, setting.colorId2, setting.colorId3);

        static int? ImageOf(int? id) => id is { } known ? TeamSymbolMasterData.Get(known)?.imageId : null;
    }

    public void Setup(int factionId, FactionData.FactionEmblemType emblemType)
    {
        // Forgets the ids as well as the pictures. The back image is about to get a sprite that
        // has no id, and a stale one would make LoadImage show that sprite as if it were the old
        // picture.
        Dispose();
        Clear();
        // Set before the load ends: otherwise an OnCreate in between would call Clear and cancel
        // it.
        isSetuped = true;
        Back.Slot.Load(token => FactionData.LoadFactionEmblemAsync(layer3.Object, factionId, emblemType, token), sprite =>
        {
            if (sprite == null) return;
            ShowBack(sprite);
            // Has to follow ShowBack, which sets the sprite's native size.
            layer3.Rect.Size = _userSize;
        });
    }

    /// <summary>A fixed picture in its own size.</summary>
    public void Setup(Sprite? sprite)
    {
        Dispose();
        Clear();
        ShowBack(sprite);
        isSetuped = true;
    }

    public void SetupTeamEmpty() => Setup(teamNotFoundSprite);

    /// <summary>Whatever is still on its way is not shown any more.</summary>
    public void ResetSymbol()
    {
        foreach (var layer in Layers) layer.Slot.Cancel();
    }

    /// <summary>Gives back the pictures.</summary>
    public void Dispose()
    {
        foreach (var layer in Layers)
        {
            layer.Slot.Dispose();
            // Without this, LoadImage would find a matching id and switch the image on without
            // loading the picture that was just given back.
            layer.ImageId = null;
        }
    }

    public void UpdateFrontImage(int? imageId) => LoadImage(Layers[0], imageId);

    public void UpdateMiddleImage(int? imageId) => LoadImage(Layers[1], imageId);

    public void UpdateBackImage(int? imageId) => LoadImage(Layers[2], imageId);

    public void UpdateFrontColor(int? colorId) => SetColor(layer1, colorId);

    public void UpdateMiddleColor(int? colorId) => SetColor(layer2, colorId);

    public void UpdateBackColor(int? colorId) => SetColor(layer3, colorId);

    public void LoadImage(int? front, int? middle, int? back)
    {
        UpdateFrontImage(front);
        UpdateMiddleImage(middle);
        UpdateBackImage(back);
    }

    public void SetColor(int? front, int? middle, int? back)
    {
        UpdateFrontColor(front);
        UpdateMiddleColor(middle);
        UpdateBackColor(back);
    }

    protected override void OnCreate()
    {
        // Setup can run before this; clearing then would hide its layers and cancel its loads.
        if (!isSetuped) Clear();
    }

    protected override void OnDestroy() => Dispose();

    void Setup(int? front, int? middle, int? back, int? frontColor, int? middleColor, int? backColor)
    {
        LoadImage(front, middle, back);
        SetColor(frontColor, middleColor, backColor);
        isSetuped = true;
    }

    void SetSize(Vector2 size)
    {
        // The back layer takes the full size, the two in front stay at 180 by 180. A picture that
        // finishes loading later sets its layer to its native size again.
        Rect.Size = layer3.Rect.Size = size;
        layer1.Rect.Size = layer2.Rect.Size = _userSize;
    }

    void Clear()
    {
        ResetSymbol();
        // Hides the images but keeps their ids, so a following Setup with the same ids shows them
        // again without loading.
        foreach (var layer in Layers) layer.Image.Object.Active = false;
    }

    void ShowBack(Sprite? sprite)
    {
        layer3.Object.Active = true;
        layer3.ReplaceSprite(sprite);
        layer3.SetNativeSize();
        // Removes the tint of an earlier emblem, which would otherwise colour this sprite too.
        layer3.Color = Color.White;
    }

    /// <summary>White without a colour.</summary>
    static void SetColor(Image layer, int? colorId) =>
        layer.Color = colorId is { } id && ColorData.Get(id) is { } row ? row.GetColor32() : Color.White;

    static void LoadImage(LayerData layer, int? imageId)
    {
        // Comes first, so that a slower earlier load can't put its picture over the one asked for
        // now.
        layer.Slot.Cancel();
        // After picture 7 was loaded, null hides the layer but ImageId stays 7; asking for 7 again
        // only switches it on, while 9 hides it and goes on to load.
        layer.Image.Object.Active = imageId != null && imageId == layer.ImageId;
        if (imageId is not { } id || layer.Image.Object.Active) return;
        // Until the sprite arrives the layer counts as holding nothing, so asking again for the
        // same id restarts the load.
        layer.ImageId = null;
        layer.Slot.Load(token => SymbolExt.LoadSymbolAsync(token, layer.Image.Object, id), sprite =>
        {
            if (sprite == null) return;
            layer.Image.Object.Active = true;
            layer.Image.ReplaceSprite(sprite);
            layer.Image.SetNativeSize();
            layer.ImageId = id;
        });
    }

    sealed class LayerData(Image image)
    {
        public Image Image { get; } = image;

        public PictureSlot Slot { get; } = new();

        /// <summary>What is shown or was shown last.</summary>
        public int? ImageId { get; set; }
    }
}
