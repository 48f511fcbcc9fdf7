/*
 * Sorts the rows of a bundle list into stores, and later turns a key and a short name into a
 * bundle name and a full path. Register chooses the store by the prefix of the bundle's name:
 * skill effects and garments go to stores of their own, which callers read directly, the other
 * families to one AssetBundleKeyData per key. Get searches only the latter. Register must run
 * before Get, and Reset makes the database unready again.
 */
using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Finds assets of bundles by short names, whichever bundle they lie in. What a bundle holds is known by the beginning of its name.</summary>
public sealed class AssetBundleDatabase
{
    public const string NpcKey = "npc";
    public const string SymbolKey = "symbol";
    public const string SoundKey = "sound";
    public const string SpotBackgroundKey = "spot_background";
    public const string SkillKey = "skill";
    public const string BattleItemIconKey = "battle_item_icon";
    public const string ItemIconKey = "item_icon";
    public const string SoulIconKey = "soul_icon";
    public const string AdventureBackgroundKey = "adventure_background";
    /// <summary>
    /// Both skill effect prefixes lead here, so that skeletons and pictures meet in one store. Get
    /// finds nothing under this key; abKeyDataForSkillEffect has to be asked instead.
    /// </summary>
    public const string SkillEffectKey = "skill_effect";
    public const string ShopIconKey = "shop_icon";
    public const string AvatarItemGirlKey = "avatar_item_girl";
    public const string AvatarItemLargeKey = "avatar_item_large";
    public const string AvatarItemMediumKey = "avatar_item_medium";
    public const string CharaGrowthTreeNodeKey = "chara_growthtree_node";
    public const string TipKey = "tip";

    /// <summary>In this order; the first that fits decides.</summary>
    static readonly (string Prefix, string Key)[] Families =
    [
        ("npc__", NpcKey),
        ("symbol__", SymbolKey),
        ("sound__", SoundKey),
        ("spot_background__", SpotBackgroundKey),
        ("skill__", SkillKey),
        ("battle_item_icon__", BattleItemIconKey),
        ("icon_item__", ItemIconKey),
        ("icon_soul__", SoulIconKey),
        ("adventure_background__", AdventureBackgroundKey),
        ("skill_effects_atlas__", SkillEffectKey),
        ("skill_effects_bytes__", SkillEffectKey),
        ("shop_icon__", ShopIconKey),
        ("avatar_item_girl__", AvatarItemGirlKey),
        ("avatar_item_large__", AvatarItemLargeKey),
        ("avatar_item_medium__", AvatarItemMediumKey),
        ("chara_growth_tree_node__", CharaGrowthTreeNodeKey),
        ("tips__", TipKey),
    ];

    /// <summary>
    /// Null until Register has run, which is what isReady tests. An empty list of rows makes it
    /// ready too.
    /// </summary>
    Dictionary<string, AssetBundleKeyData>? keyDatas;

    public bool isReady => keyDatas != null;

    /// <summary>
    /// Stays null, even when the database is ready, until a row of this family has come.
    /// </summary>
    public AssetBundleKeyDataForSkillEffect? abKeyDataForSkillEffect { get; private set; }

    public AssetBundleKeyDataGroup? abKeyDataForAvatarItem { get; private set; }

    public void Reset() => (keyDatas, abKeyDataForSkillEffect, abKeyDataForAvatarItem) = (null, null, null);

    /// <summary>
    /// Adds to what is already there, so a new list needs a Reset first.
    /// </summary>
    public void Register(IEnumerable<ManifestData> manifests)
    {
        keyDatas ??= [];
        foreach (var row in manifests)
        {
            // Without a fitting prefix Array.Find returns a default pair, whose Key is null, and
            // the row is skipped. "skill_effects_atlas__x" does not fit "skill__", since an "e"
            // stands where the second underscore should be.
            var key = Array.Find(Families, family => row.name.StartsWith(family.Prefix, StringComparison.Ordinal)).Key;
            switch (key)
            {
                case null:
                    break;
                case SkillEffectKey:
                    (abKeyDataForSkillEffect ??= new()).Add(row);
                    break;
                case AvatarItemGirlKey or AvatarItemLargeKey or AvatarItemMediumKey:
                    (abKeyDataForAvatarItem ??= new()).Add(row);
                    break;
                default:
                    if (!keyDatas.TryGetValue(key, out var data)) keyDatas[key] = data = new AssetBundleKeyData();
                    data.Add(row);
                    break;
            }
        }
    }

    /// <param name="assetName">Folder and name without extension.</param>
    public bool Get(string key, string assetName, out string? assetBundleName, out string? assetFullPath)
    {
        (assetBundleName, assetFullPath) = (null, null);
        Debug.Assert(isReady, "AssetBundleDatabaseの初期化終わってない。まだマスターロードしてないでしょ?");
        // Here both results stay null, while a miss further down leaves them empty, so callers
        // must go by the return value.
        if (!isReady) return false;
        (assetBundleName, assetFullPath) = ("", "");
        if (!keyDatas!.TryGetValue(key, out var data))
        {
            Debug.Log("【AssetBundleDatabase】Databaseにkeyが登録されていません key: " + key);
            return false;
        }
        if (data.Get(assetName) is not { } found)
        {
            Debug.Log("【AssetBundleDataBase】AssetNameが登録されていません AssetName: " + assetName);
            return false;
        }
        (assetBundleName, assetFullPath) = (found.assetBundleName, found.assetFullPath);
        return true;
    }
}
