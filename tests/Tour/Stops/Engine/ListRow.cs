using Engine;

namespace Tour.Stops.Engine;

/// <summary>One player of the ranking.</summary>
public sealed class ListRow : Component, IUiComponent
{
    static readonly string[] people = ["ren", "momo", "gou", "shizuku", "kai", "rin", "gaku", "mio", "wataru", "jin", "sayo", "tsubaki"];
    static readonly string[] names = ["夜桜レン", "モモ＠三番街", "鉄腕ゴウ", "しずく☆", "Kai-0721", "ひなた荘", "テツ兄ぃ", "真希なのだ", "なお。", "DAN!!", "葵まつり", "<b>琴</b>"];
    static readonly string[] factions = ["翠風隊", "紅蓮連合", "蒼波団", "金雷同盟", "紫月衆"];

    [Layout] readonly Text place = null!;
    [Layout] readonly BundleImage face = null!;
    [Layout] readonly Image emblem = null!;
    [Layout] readonly Text caption = null!;
    [Layout] readonly Text team = null!;
    [Layout] readonly Text points = null!;
    [Layout] readonly Image plate = null!;

    public void Show(int number)
    {
        var (who, faction) = (number * 7 % people.Length, number * 3 % factions.Length);
        place.Value = $"{number}";
        face.Picture = "chara_face_real/" + people[who];
        emblem.Sprite = Assets.Load<Sprite>($"Widgets/Emblems/faction_{faction + 1}_48");
        caption.Value = names[who];
        team.Value = $"{factions[faction]}　Lv.{99 - number / 12}";
        points.Value = $"{1_250_000 - number * 1_187:N0}";
        if (number <= 3) plate.Color = Color.Parse("#FFF08A");
    }
}
