using System;
using System.Collections.Generic;
using System.Globalization;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Every sound that has a name, to be heard. A path that cannot be tapped has no bundle of its own.</summary>
public sealed class DebugSoundData : DebugCheckAssetPanel
{
    [Layout] SceneObject typeButtonRoot = null!;
    [Layout] DebugCheckAssetButton typeButtonTemplate = null!;
    [Layout] SceneObject itemRoot = null!;
    [Layout] DebugCheckAssetButtons itemTemplate = null!;

    readonly List<DebugCheckAssetButton> _typeButtons = [];
    SceneObjectPoolManager<DebugCheckAssetButtons>? _itemPool;

    public override DebugType type => DebugType.SoundData;

    protected override void Initialize()
    {
        _itemPool = new SceneObjectPoolManager<DebugCheckAssetButtons>(() => SceneObject.Instantiate(itemTemplate, itemRoot));
        AddType("Bgm", typeof(SoundData.Bgm));
        AddType("CommonSe", typeof(SoundData.CommonSe));
        AddType("ButtonSe", typeof(SoundData.ButtonSe));
        AddType("GachaSe", typeof(SoundData.GachaSe));
        AddType("SkillGearItemSe", typeof(SoundData.SkillGearItemSe));
        AddType("FactionNotifySe", typeof(SoundData.FactionNotifySe));
        AddType("AdventureBgm", typeof(AdventureBgmMasterData));
        AddType("AdventureSe", typeof(AdventureSeMasterData));
        AddType("AdventureCv", typeof(AdventureCharacterVoiceMasterData));
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _itemPool?.Shutdown();
        _itemPool = null;
    }

    void AddType(string label, Type category)
    {
        var button = SceneObject.Instantiate(typeButtonTemplate, typeButtonRoot);
        button.Set(label, category, OnClickTypeButton);
        _typeButtons.Add(button);
    }

    void OnClickTypeButton(object? value)
    {
        var category = value as Type;
        foreach (var button in _typeButtons) button.isChosen = button.value == value;
        _itemPool!.ReturnAll();
        if (category == typeof(SoundData.Bgm)) List<SoundData.Bgm>(SoundData.ToFileName, SoundData.Play);
        else if (category == typeof(SoundData.CommonSe)) List<SoundData.CommonSe>(SoundData.ToFileName, static sound => SoundData.Play(sound));
        else if (category == typeof(SoundData.ButtonSe)) List<SoundData.ButtonSe>(SoundData.ToFileName, static sound => SoundData.Play(sound));
        else if (category == typeof(SoundData.GachaSe)) List<SoundData.GachaSe>(SoundData.ToFileName, static sound => SoundData.Play(sound));
        else if (category == typeof(SoundData.SkillGearItemSe)) List<SoundData.SkillGearItemSe>(SoundData.ToFileName, static sound => SoundData.Play(sound));
        else if (category == typeof(SoundData.FactionNotifySe)) List<SoundData.FactionNotifySe>(SoundData.ToFileName, static sound => SoundData.Play(sound));
        else if (category == typeof(AdventureBgmMasterData)) List<AdventureBgmMasterData>(static row => row.path, static path => SoundManager.Current?.PlayBgm(path));
        else if (category == typeof(AdventureSeMasterData)) List<AdventureSeMasterData>(static row => row.path, PlayEffect);
        else if (category == typeof(AdventureCharacterVoiceMasterData)) List<AdventureCharacterVoiceMasterData>(static row => row.path, PlayEffect);
    }

    static void PlayEffect(string path) => SoundManager.Current?.PlaySe(path);

    void List<T>(Func<T, string> path, Action<T> play) where T : struct, Enum
    {
        foreach (var sound in Enum.GetValues<T>()) SetItem(Convert.ToInt32(sound, CultureInfo.InvariantCulture), sound.ToString(), path(sound), _ => play(sound));
    }

    void List<T>(Func<T, string> path, Action<string> play) where T : NamedMasterRow<T>
    {
        foreach (var row in MasterData.Table<T>()) SetItem(row.id, row.name, path(row), _ => play(path(row)));
    }

    void SetItem(int id, string name, string path, DebugCheckAssetButton.OnClickButtonDelegate onClick)
    {
        var buttons = _itemPool!.Obtain().buttons;
        buttons[0].Set(id.ToString(CultureInfo.InvariantCulture), null, onClick);
        buttons[1].Set(name, null, onClick);
        buttons[2].Set(path, null, onClick);
        buttons[2].button.SetInteractable(HalvoAssetBundleManifest.Instance.Contains(path + AssetBundleSuffix.Value));
    }
}
