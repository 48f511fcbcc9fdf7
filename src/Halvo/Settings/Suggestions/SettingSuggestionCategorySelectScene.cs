/*
 * Lets the player tick subjects and passes them to the input page, or opens the support page if
 * Bug is among them. Boxes and categories are matched by position only, so the layout must list
 * the boxes in the order of the enum's values.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What the wish is about. Faults of the game go to the support instead.</summary>
public sealed class SettingSuggestionCategorySelectScene : SettingPage
{
    [Layout] List<CheckBox> checkboxList = [];
    [Layout] GenericButton nextButton = null!;

    /// <summary>
    /// Keeps the param last handed to the input page, so that its draft can go into the next one.
    /// </summary>
    SettingSuggestionInputSceneParam wish = new([]);

    protected override string HeaderKey => nameof(SettingSupportScene);

    /// <summary>
    /// Categories without a box are skipped and can't be chosen.
    /// </summary>
    IEnumerable<Inquiry.Category> Chosen => Enum.GetValues<Inquiry.Category>().Where((_, i) => i < checkboxList.Count && checkboxList[i].isChecked);

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (category, box) in Enum.GetValues<Inquiry.Category>().Zip(checkboxList))
        {
            // The box's own switch must listen first.
            box.EnsureCreated();
            // ShowNext reads isChecked and would judge the old tick if it ran first.
            box.onClick.Add(ShowNext);
            if (box.text != null) box.text.Value = category.GetLabel();
        }
    }

    protected override void Init()
    {
        base.Init();
        foreach (var box in checkboxList) box.isChecked = false;
        ShowNext();
    }

    void ShowNext() => nextButton.SetInteractable(Chosen.Any());

    [Layout]
    void OnClickNextButton()
    {
        var chosen = Chosen.ToList();
        // Bug wins even when other subjects are ticked, and wish keeps its draft. Otherwise a new
        // param joins the new subjects with the text already written.
        if (chosen.Contains(Inquiry.Category.Bug)) Open<SettingSupportScene>(sceneManager, popupEffect);
        else Open<SettingSuggestionInputScene>(sceneManager, popupEffect, wish = new SettingSuggestionInputSceneParam(chosen) { draft = wish.draft });
    }
}
