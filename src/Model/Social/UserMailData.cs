/*
 * One mail, sent or received as its type says, with a list text for its creation time.
 */
using System;

namespace Halvo.Models.Data;

public class UserMailData : IdentifiableLong
{
    public long id { get; set; }
    public string subject { get; set; }
    public string body { get; set; }
    public DateTime createdAt { get; set; }
    public Mail.Type type { get; set; }
    public Mail.CategoryType categoryType { get; set; }
    public int? npcId { get; set; }
    public UserMinimumData? userData { get; set; }
    /// <summary>
    /// Null is a third state here and in isRead, so compare with true or false explicitly.
    /// </summary>
    public bool? canDelete { get; set; }
    public bool? isRead { get; set; }

    public string GetCreatedAtString(DateTime now) => createdAt.ToListText(now);
}
