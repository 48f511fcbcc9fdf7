/*
 * Holds one news entry: title, body, category and display time, plus the banner, image and NPC
 * shown with it.
 */
using System;

namespace Halvo.Models.Data;

public partial class NewsData
{
    public int id { get; set; }
    public News.CategoryType categoryType { get; set; }
    public string title { get; set; }
    public DateTime displayedAt { get; set; }
    public string bannerName { get; set; }
    public string bannerLink { get; set; }
    public int npcId { get; set; }
    public string imageName { get; set; }
    public string body { get; set; }
}
