/*
 * Finds the texts of the terms for one place or two, sorted by sortOrder.
 */
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Models.Data;

/// <summary>A text of the terms; its type names the place that asks for it.</summary>
public class AgreementData : MasterRow<AgreementData>
{
    public string type { get; set; }
    public int sortOrder { get; set; }
    public string title { get; set; }
    public string content { get; set; }

    /// <summary>
    /// The text with the lowest sortOrder, or null when the type has none.
    /// </summary>
    public static AgreementData? GetAgreement(string type) => GetAgreements(type).FirstOrDefault();

    /// <summary>
    /// Runs the query when it is enumerated, and again each time.
    /// </summary>
    public static IEnumerable<AgreementData> GetAgreements(string type) =>
        MasterData.agreements.Where(row => row.type == type).OrderBy(row => row.sortOrder);

    /// <summary>
    /// Merges both types into one order and does not put primary first: 1 and 3 of primary with 2
    /// of secondary give 1, 2, 3.
    /// </summary>
    public static IEnumerable<AgreementData> GetAgreements(string primary, string secondary) =>
        MasterData.agreements.Where(row => row.type == primary || row.type == secondary).OrderBy(row => row.sortOrder);
}
