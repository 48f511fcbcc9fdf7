/*
 * Ties the panels of a test screen for skills to one stage. StartScene gives the lists their
 * callbacks, and a choice ends in a call to the stage together with modes.modeData. The scene
 * remembers the last skill, the table and the part, while the chosen character, the damage and the
 * effects live in the stage. New conditions, a new skill or new effects go through Play, which
 * performs the remembered skill or, without one, only arranges the figures.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Every skill, motion and effect on a board, performed by anybody in any gear and under any conditions. The search finds what belongs together.</summary>
public sealed class DebugSkillScene : DeveloperScene
{
    /// <summary>
    /// The table button steps through these in order, and the search gets the characters of all of
    /// them together.
    /// </summary>
    static readonly (DebugCharacterSelectionButtonList.Mode Mode, string Label)[] tables =
    [
        (DebugCharacterSelectionButtonList.Mode.CharacterMaster, "キャラ"), (DebugCharacterSelectionButtonList.Mode.EnemyMaster, "敵"),
        (DebugCharacterSelectionButtonList.Mode.EnemyVisualMaster, "敵の姿"), (DebugCharacterSelectionButtonList.Mode.AvatarMaster, "アバター"),
    ];

    /// <summary>
    /// Null stands for all categories.
    /// </summary>
    static readonly (BattleItem.CategoryType? Category, string Label)[] parts =
        [(null, "すべて"), (BattleItem.CategoryType.Tops, "トップス"), (BattleItem.CategoryType.Bottoms, "ボトムス"), (BattleItem.CategoryType.Glove, "グローブ"), (BattleItem.CategoryType.Shoes, "シューズ")];

    [Layout] DebugSkillStage stage = null!;
    [Layout] SceneObject flyingRoot = null!;
    [Layout] DebugSkillModeController modes = null!;
    [Layout] DebugMasterSearchController search = null!;
    [Layout] DebugSkillSelectionButtonList skills = null!;
    [Layout] DebugMotionItemList motions = null!;
    [Layout] DebugSkillEffectSelectionList skillEffects = null!;
    [Layout] DebugCharacterSelectionButtonList people = null!;
    [Layout] DebugBattleItemButtonList gear = null!;
    [Layout] DebugMotionEffectItem information = null!;
    [Layout] Text tableText = null!;
    [Layout] Text partText = null!;
    [Layout] Text damageText = null!;

    SkillData? _skill;
    int _table, _part;

    public DebugSkillStage skillStage => stage;

    /// <summary>
    /// The scene is ready only when the loading of the figures has ended, since StartScene reads
    /// stage.motions and stage.chosenCharacter, which need the performer.
    /// </summary>
    protected override void Prepare(Action onReady) => stage.Create(flyingRoot.Rect).OnCompleted(_ => onReady());

    public override void StartScene()
    {
        base.StartScene();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, null);
        stage.Arrange(modes.modeData);
        // The argument can be ignored: the controller stores the new data in modeData before it
        // calls.
        modes.onSkillModeChanged = _ => Play();
        var everybody = tables.SelectMany(static table => DebugCharacterSelectionButtonList.Enumerate(table.Mode)).ToList();
        // Choose stands here five times, and the type of each delegate picks its overload.
        search.Setup([.. MasterData.skills], everybody, [.. MasterData.battleitems], Choose, Choose, Choose, Choose, Choose);
        // Hidden until onSearch reports a key, and again when there is none.
        search.isHide = true;
        search.onSearch = hasKey => search.isHide = !hasKey;
        // The range button leaves _skill as it is, so a later change of conditions still performs
        // the skill chosen last.
        skills.Setup(MasterData.skills, Choose, skill => stage.ShowRange(skill, modes.modeData));
        motions.Setup(stage.motions, name => stage.PlayMotion(name, modes.modeData));
        skillEffects.Setup(ChooseEffects);
        gear.totalBattleItemDatas = [.. MasterData.battleitems];
        ShowTable();
        ShowPart();
        ShowDamage();
    }

    [Layout]
    void OnClickTableButton()
    {
        // After the last of the four tables, (3 + 1) % 4 leads back to the first.
        _table = (_table + 1) % tables.Length;
        ShowTable();
    }

    [Layout]
    void OnClickPartButton()
    {
        _part = (_part + 1) % parts.Length;
        ShowPart();
    }

    [Layout]
    void OnClickDamageButton() => BaseScene.instance!.popupManager.Create(GeneralPopupManager.PopupDesign.Circle).SetTitle("ダメージ")
        .SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<DebugInputPopupContent>()!, new DebugInputPopupContentParam("一撃のダメージ", Write(stage.damage), TextContent.Integer, ReadDamage))
        .SetButtonSetting(GeneralPopupButtonSetting.None).Open();

    void ReadDamage(string text)
    {
        // Text that is not a whole number, or is too large for an int, leaves the damage as it
        // was, and ShowDamage writes the old value again. Others are moved to the nearest limit:
        // 120000 becomes 99999.
        if (int.TryParse(text, CultureInfo.InvariantCulture, out var damage)) stage.damage = Math.Clamp(damage, 0, 99999);
        ShowDamage();
    }

    void Choose(SkillData skill)
    {
        _skill = skill;
        Play();
    }

    void Choose(DebugCharacterMasterData who)
    {
        stage.Choose(who, modes.modeData);
        // The gear list is made for one character and has to follow the choice.
        ShowPart();
    }

    void Choose(BattleItemData item)
    {
        // This can turn the performer into somebody else whom the item fits, so the gear list is
        // made anew afterwards.
        stage.Wear(item, modes.modeData);
        ShowPart();
    }

    /// <summary>A pattern shows the motion of its blow.</summary>
    void Choose(SkillMotionPatternData pattern)
    {
        // PlayMotion does not pass through Play, which would hide the information again.
        ShowInformation(pattern, null);
        stage.PlayMotion(pattern.GetImpactMotionName(), modes.modeData);
    }

    void Choose(SkillMotionEffectData effect)
    {
        ShowInformation(null, effect);
        stage.PlayEffect(effect.skillEffectData, modes.modeData);
    }

    void ChooseEffects(List<BattleCharacter.SkillEffectType> types)
    {
        stage.skillEffects = types;
        Play();
    }

    void Play()
    {
        // The information belongs to a single pattern or effect, so a whole skill hides it.
        ShowInformation(null, null);
        if (_skill == null) stage.Arrange(modes.modeData);
        else stage.Play(_skill, modes.modeData);
    }

    void ShowInformation(SkillMotionPatternData? pattern, SkillMotionEffectData? effect)
    {
        information.Object.Active = pattern != null || effect != null;
        if (information.Object.Active) information.Setup(pattern, effect);
    }

    void ShowTable()
    {
        tableText.Value = tables[_table].Label;
        people.Setup(tables[_table].Mode, Choose);
    }

    /// <summary>For the one who is chosen, else for the first character.</summary>
    void ShowPart()
    {
        partText.Value = parts[_part].Label;
        gear.Setup(parts[_part].Category, stage.chosenCharacter ?? new DebugCharacterMasterData(MasterData.charactermasters.First()), Choose);
    }

    void ShowDamage() => damageText.Value = $"ダメージ\n{Write(stage.damage)}";

    static string Write(int number) => number.ToString(CultureInfo.InvariantCulture);
}
