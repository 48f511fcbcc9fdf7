/*
 * Names the accounts for a data transfer; a type without a name throws and isn't shown blank.
 */
using System;
using Halvo.Models.Data;

namespace Halvo;

public static class SnsTypeExtention
{
    public static string ToDisplayString(this UserTransfer.SnsType type) => type switch
    {
        UserTransfer.SnsType.Google => "Googleアカウント",
        UserTransfer.SnsType.Line => "Lineアカウント",
        _ => throw new ArgumentException("Undefined SnsType."),
    };
}
