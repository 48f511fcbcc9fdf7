using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class NewsList() : GetCall("news/list")
{
    const int PageSize = 20;

    public override object Answer(Request request)
    {
        var input = request.Input;
        var category = (Models.Data.News.CategoryType)input.Int("category_type");
        var items = NewsPages.Shown(request);
        if (category != Models.Data.News.CategoryType.All) items = items.FindAll(item => item.categoryType == category);
        if (input.OptionalLong("older_than_id") is { } older) items = items.SkipWhile(item => item.id != older).Skip(1).ToList();
        if (input.OptionalLong("newer_than_id") is { } newer) items = items.TakeWhile(item => item.id != newer).ToList();
        return new NewsListResponse { newsList = items.Take(PageSize).ToList() };
    }
}
