/*
 * Numbers the places for banners explicitly from 1; 0 names none.
 */
namespace Halvo.Models.Data;

public static class Banner
{
    public enum LocationType { Mypage = 1, Gacha = 2 }
}
