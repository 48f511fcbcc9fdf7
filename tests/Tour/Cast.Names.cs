/*
 * Names character ids of the kind that Look takes.
 */
namespace Tour;

public static partial class Cast
{
    public const int Ren = 11001, Gou = 23001, Momo = 32001, Shizuku = 42001;
}
