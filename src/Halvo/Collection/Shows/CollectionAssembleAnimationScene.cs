using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The parts rush together, and the treasure is whole.</summary>
public sealed class CollectionAssembleAnimationScene : CollectionShowScene
{
    readonly List<PictureSlot> pictures = [];

    /// <summary>Five, in the places from which they come.</summary>
    [Layout] List<Image> _partsList = [];
    [Layout] Image _assembled = null!;
    [Layout] Text _collectionName = null!;

    int loading;
    Action? onLoaded;

    protected override (int Result, int End) Frames => (46, 103);

    public static void Play(SceneManager sceneManager, CollectionData? data, Action onComplete)
    {
        if (data == null) onComplete();
        else Open<CollectionAssembleAnimationScene>(sceneManager, data, onComplete);
    }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        var data = Take<CollectionData>(sceneParam);
        _collectionName.Value = data.itemData!.name;
        Load(_assembled, data.itemData);
        var parts = data.GetParts();
        for (var i = 0; i < _partsList.Count; i++)
        {
            _partsList[i].Object.Parent!.Active = i < parts.Count;
            if (i < parts.Count) Load(_partsList[i], parts[i].itemData!);
        }
    }

    /// <summary>The show begins with all its pictures, or without those that are missing.</summary>
    public override void InitAsync(Action onComplete)
    {
        if (loading == 0) base.InitAsync(onComplete);
        else onLoaded = () => base.InitAsync(onComplete);
    }

    protected override void Remove() => sceneManager.RemoveScene<CollectionAssembleAnimationScene>();

    protected override void Format()
    {
        foreach (var picture in pictures) picture.Dispose();
        pictures.Clear();
        base.Format();
    }

    void Load(Image image, ItemData item)
    {
        var picture = new PictureSlot();
        pictures.Add(picture);
        loading++;
        picture.Load(ct => item.LoadThumbnailAsync(Object, ct), sprite =>
        {
            image.ReplaceSprite(sprite);
            if (--loading == 0) onLoaded?.Invoke();
        });
    }
}
