using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Tabs above a list that is fetched part by part. The last page may begin with a search.</summary>
public sealed class SocialPages : BaseScript, IUiComponent
{
    const float SearchHeight = 72;

    [Layout] SocialList list = null!;
    [Layout] HalvoInputField code = null!;
    [Layout] SceneObject searching = null!;
    [Layout] GenericButton searchButton = null!;
    [Layout] SceneObject tabRow = null!;

    List<TabButton> tabButtons = [];
    string[] names = [];
    string searchHint = "";
    Action<int> load = static _ => { };

    /// <summary>Counts the fetches: an answer to an older one is not shown.</summary>
    int request;

    /// <summary>0 before the first, -1 after the last and while one is on its way.</summary>
    int nextPart;

    bool isBusy;

    public int page { get; private set; }

    /// <summary>A copied code says first what it stands for.</summary>
    public string typedCode => code.Text.Split(':')[^1].Trim();

    public void Begin(string[] pageNames, string whereCodesAre, Action<int> loadPart, int firstPage)
    {
        (names, searchHint, load, isBusy) = (pageNames, whereCodesAre, loadPart, false);
        tabButtons = tabRow.GetAllBelow<TabButton>().ToList();
        for (var i = 0; i < tabButtons.Count; i++)
        {
            tabButtons[i].Object.Active = i < names.Length;
            if (i < names.Length) tabButtons[i].text = names[i];
        }
        Turn(firstPage);
    }

    public void Clear()
    {
        request++;
        list.ClearData();
    }

    /// <summary>The first part takes the place of all rows, others go below them.</summary>
    public void Take<T>(Operation<T> call, Func<T, IEnumerable<SocialRowData>> read, string hint, Func<T, PagerData>? pager = null)
    {
        var (own, isFirst) = (++request, nextPart == 0);
        nextPart = -1;
        call.OnCompleted(_ =>
        {
            if (own != request || this.IsGone()) return;
            if (!call.Success)
            {
                if (isFirst) list.Show([], searching.Active ? "見つかりませんでした" : "読み込めませんでした");
                return;
            }
            if (pager?.Invoke(call.Result) is { } part && part.currentPage < part.lastPage) nextPart = part.currentPage + 1;
            if (isFirst) list.Show(read(call.Result), hint);
            else list.AddBelow(read(call.Result));
        });
    }

    /// <summary>In a hurry nothing is done twice.</summary>
    /// <param name="send">The call.</param>
    /// <param name="told">That it has worked.</param>
    /// <param name="next">Where it leads. Otherwise the page is fetched anew.</param>
    public void Do(Func<Operation> send, string told, Action? next = null)
    {
        if (isBusy) return;
        isBusy = true;
        var call = send();
        call.OnCompleted(_ =>
        {
            if (this.IsGone()) return;
            isBusy = false;
            if (!call.Success) return;
            var message = PopupUtil.ShowAlert(names[page], told);
            if (next == null) Turn(page);
            else message.OnClose(next);
        });
    }

    [Layout]
    void Turn(int wanted)
    {
        page = wanted;
        for (var i = 0; i < tabButtons.Count; i++)
        {
            tabButtons[i].SetHighlighted(i == page);
            tabButtons[i].SetInteractable(i != page);
        }
        searching.Active = searchHint != "" && page == names.Length - 1;
        list.SetRoom(searching.Active ? SearchHeight : 0, 0);
        code.Text = "";
        OnType();
        request++;
        nextPart = 0;
        list.Show([], searching.Active ? searchHint : "");
        if (!searching.Active) load(1);
    }

    [Layout]
    void OnReachingEnd()
    {
        if (nextPart > 0) load(nextPart);
    }

    [Layout] void OnType() => searchButton.SetInteractable(typedCode != "");

    [Layout]
    void OnClickSearch()
    {
        nextPart = 0;
        load(1);
    }
}
