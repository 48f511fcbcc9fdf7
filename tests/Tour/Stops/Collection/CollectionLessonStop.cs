using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Tour.Stops.Home;

namespace Tour.Stops.Collection;

/// <summary>Somebody taps all over the shop while he is being shown it: nothing opens before the lesson has ended.</summary>
public sealed class CollectionLessonStop : Stop
{
    static readonly (float X, float Y)[] places =
    [
        .. from x in Enumerable.Range(0, 6) from y in Enumerable.Range(0, 5) select (60f + x * 200, 60f + y * 130),
    ];

    public override string Name => "collection-lesson";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        var scenes = Managers.Get<SceneManager>();
        scenes.ChangeScene<CollectionTopScene>();
        visitor.Await<CollectionTopScene>();
        Pry<CollectionTopScene>(visitor);
        visitor.Picture("top");
        scenes.ChangeScene<CollectionListScene>();
        visitor.Await<CollectionListScene>();
        Pry<CollectionListScene>(visitor);
    }

    static void Pry<T>(Visitor visitor) where T : Component
    {
        visitor.WaitUntil(static () => Visitor.Guide.isCharacterInstantiated && Visitor.Guide.character.Object.ActiveInHierarchy, "the lesson");
        for (var i = 0; Visitor.Guide.character.Object.ActiveInHierarchy; i++)
        {
            var (x, y) = places[i * 7 % places.Length];
            visitor.Tap(x, y);
            if (World.Find<T>() == null || World.Find<GeneralPopup>() != null || World.Find<CollectionItemPopupScene>() != null || Managers.Get<SceneManager>().isChanging) throw new TourException($"A tap at {x},{y} went through.");
            if (i % 3 == 0) visitor.Tap(620, 90);
        }
    }
}
