/*
 * Takes the text of the wish and keeps it in the param as a draft with each change, so that it
 * survives going back. BuildCategoryText serves the confirm page as well.
 */
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class SettingSuggestionInputScene : SettingPage
{
    [Layout] HalvoInputField inputField = null!;
    [Layout] Text categoryText = null!;
    [Layout] Text countText = null!;

    SettingSuggestionInputSceneParam param = new([]);

    protected override string HeaderKey => nameof(SettingSupportScene);

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        // Set before the field is filled, because OnChange writes the draft into the current
        // param.
        param = (SettingSuggestionInputSceneParam)sceneParam;
        categoryText.Value = BuildCategoryText(param.categoryList, categoryText);
        inputField.Text = param.draft;
        // Brings the counter up to date even if setting the text raised no change.
        OnChange();
    }

    /// <summary>As many subjects on a line as fit.</summary>
    public static string BuildCategoryText(IEnumerable<Inquiry.Category> categories, Text place)
    {
        var text = "";
        foreach (var category in categories)
        {
            var label = category.GetLabel();
            if (text == "")
            {
                text = label;
                continue;
            }
            // Tries the label on the current line and measures it in the real field. With A, B and
            // C, where only two fit, "A    B" stays and C starts a new line. The field is left
            // holding the last trial, so callers must assign the result.
            place.Value = text + "    " + label;
            text += (place.PreferredWidth > place.Rect.Width ? "\n" : "    ") + label;
        }
        return text;
    }

    [Layout]
    void OnChange()
    {
        param.draft = inputField.Text;
        countText.Value = $"{inputField.Text.Length}/{inputField.characterLimit}";
    }

    [Layout]
    void OnClickConfirmButton()
    {
        // An empty text gets an alert, so the confirm page always has something to show.
        if (inputField.Text == "") PopupUtil.ShowAlert("お問い合わせの内容", "お問い合わせの内容を入力ください。");
        else Open<SettingSuggestionConfirmScene>(sceneManager, popupEffect, new SettingSuggestionConfirmSceneParam(param.categoryList, inputField.Text));
    }
}

public sealed record SettingSuggestionInputSceneParam(List<Inquiry.Category> categoryList)
{
    /// <summary>What has been written so far. It outlives a step back to the subjects.</summary>
    public string draft { get; set; } = "";
}
