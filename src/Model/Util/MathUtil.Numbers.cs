using System;
using System.Collections.Generic;

namespace Halvo;

public static partial class MathUtil
{
    public const float PerPixelToWorldScale = 0.01f;

    /// <summary>Halves away from zero.</summary>
    public static int Round(float x) => (int)MathF.Round(x, MidpointRounding.AwayFromZero);

    public static float Fmod(float x, float y) => x - (int)(x / y) * y;

    public static bool IsPowerOf2(int x) => int.IsPow2(x);

    /// <summary>Blanks take the place of line breaks; the length stays.</summary>
    public static string RemoveNewLineCharacters(string s) => s.Replace('\n', ' ').Replace('\r', ' ');

    /// <summary>Index of the last element of an ascending array that is not above the value, or -1.</summary>
    public static int FindLargestLessEqual(int[] array, int search)
    {
        if (search < array[0]) return -1;
        var low = 0;
        var high = array.Length;
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            if (array[middle] <= search) low = middle;
            else high = middle;
        }
        return low;
    }

    /// <summary>Index of the first item of an ascending list that compares equal, or <see cref="NotFound"/>.</summary>
    public static int FindFirstInSorted<Item, SearchValue>(IReadOnlyList<Item> list, SearchValue search, Func<Item, SearchValue, int> compare)
    {
        var low = 0;
        var high = list.Count;
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (compare(list[middle], search) < 0) low = middle + 1;
            else high = middle;
        }
        return low < list.Count && compare(list[low], search) == 0 ? low : NotFound;
    }

    public const int NotFound = -int.MaxValue;
}
