using System.Collections.Generic;
using System.IO;
using System.Linq;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.ContentBuilder;

/// <summary>Every picture, sound and effect that a row names must exist. Faults name the row's source line.</summary>
public sealed class NeededNames(Build build, Draft draft)
{
    readonly ClientDataJsonResponse d = draft.Document;

    public void Ask()
    {
        Ask(d.npcs, row => [$"chara_face_real/{row.faceiconName}"]);
        Ask(d.npcFacialExpressions, row => [$"npc__/npc_{row.npcId}_talk/base"]);
        Ask(d.npcWordsMasters, row => row.cvName.Length > 0 ? [Sound(row.cvName.Split("\"\"")[3])] : []);
        Ask(d.npcBattleReactionMasters, row => [Sound(row.cvName)]);
        Ask(d.avatarMasters, row => [$"chara_face_normal/{row.avatarFileName}", $"avatar_prime_{row.avatarFileName}"]);
        Ask(d.characterMasters, row => [$"chara_growth_tree_node__/growthtree_chara_icon_{row.id}"]);
        Ask(d.adventureBackgroundMasters, row => [$"adventure_background__/{row.path}"]);
        Ask(d.adventureBgmMasters, row => [Sound(row.path)]);
        Ask(d.adventureSeMasters, row => [Sound(row.path)]);
        Ask(d.adventureCharacterVoiceMasters, row => [Sound(row.path)]);
        Ask(d.adventureEmoticonMasters, row => [Sound(row.sePath)]);
        Ask(d.skillMotionEffects, row => Effect(row.data));
        Ask(d.banners, row => [$"{row.assetbundleName}/{row.assetbundleName}"]);
        Ask(d.gachas, row => [$"gacha_image_{row.id}/gacha_image_{row.id}"]);
        Ask(d.gameStoryEpisodeMasters, row => Episode("", row.imageId, "full_size", "list_item_size"));
        Ask(d.eventStoryEpisodeMasters, row => Episode("event_", row.imageId, "full_size", "list_item_size", "story_top_size"));
        Ask(d.exchangeStoneToCoins, row => [$"shop_icon__/coin_icon_{row.imageId}"]);
        Ask(d.shopProductMultis, row => [$"shop_icon__/shop_icon_{row.imageId}"]);
        Ask(d.marketItems, row => [$"shop_icon__/stone_icon_{row.imageId}"]);
        Ask(d.userSymbolMasters, row => [$"symbol__/symbol_{row.imageId}"]);
        Ask(d.teamSymbolMasters, row => [$"symbol__/symbol_{row.imageId}"]);
        Ask(d.stamps, row => [$"stamp/stamp_{row.id}"]);
        Ask(d.tipMasters, row => [$"tips__/{row.path}"]);
        Ask(d.taleMasters, row => [$"App/History/{row.assetbundleName}"]);
        Ask(draft.World.enemies, row => row.rages ? [RageText(row)] : []);
        Ask(draft.World.loginBonuses, row =>
            [$"{row.assetBundleName}/{row.assetBundleName}", $"{row.assetBundleName}/login_bonus_{row.id}_bg", $"{row.assetBundleName}/login_bonus_{row.id}_title"]);
        Ask(draft.World.quests, row => Json.Read<List<Dictionary<string, object>>>(row.bgmList!)!.Select(wave => Sound((string)wave["bgm"])));
    }

    /// <summary>A figure that lacks a motion would stand still instead.</summary>
    public void CheckMotions()
    {
        var known = build.Files("motions", "*.txt").Select(file => Path.GetFileNameWithoutExtension(file.Name)).ToHashSet();
        Check(d.skillMotionPatterns, row => row.performerMotionMap.Values.Concat(row.targetMotionMap.Values));
        Check(d.avatarMasters, row =>
            [.. row.avatarIdleMotionNames, .. row.avatarCharacterIdleMotionNames, .. row.avatarReadyMotionNames, .. row.avatarDyingMotionNames, row.avatarRunMotionName]);

        void Check<T>(IEnumerable<T> rows, System.Func<T, IEnumerable<string>> names) where T : notnull
        {
            foreach (var row in rows)
                foreach (var name in names(row).Where(name => !known.Contains(name)))
                    build.Error(draft.Origin(row)?.Fault($"there is no motion \"{name}\"").Message ?? name);
        }
    }

    /// <summary>Whoever flies into a rage says so in letters of his own.</summary>
    string RageText(EnemyRules enemy)
    {
        var name = $"battle_buchikire_text_{d.enemyMasters.Find(row => row.id == enemy.enemyMasterId)!.npcId}";
        return $"{name}/{name}";
    }

    static string Sound(string name) => name.Length > 0 ? $"Sound/{name}" : "";

    static IEnumerable<string> Episode(string prefix, int image, params string[] sizes) =>
        sizes.Select(size => $"{prefix}episode_image_{image}/{prefix}episode_image_{image}_{size}");

    static IEnumerable<string> Effect(string data)
    {
        var effect = Json.Read<Dictionary<string, object>>(data)!;
        var name = (string)effect["name"];
        if (name.Length > 0)
            yield return $"Effects/CompressedTransparent/{name}/{name}";
        if (effect.TryGetValue("sound", out var sound))
            yield return Sound((string)sound);
    }

    void Ask<T>(IEnumerable<T> rows, System.Func<T, IEnumerable<string>> names) where T : notnull
    {
        foreach (var row in rows)
            foreach (var name in names(row).Where(name => name.Length > 0))
                build.Need(name, draft.Origin(row) is { } line ? $"{line.File}:{line.Number}" : typeof(T).Name);
    }
}
