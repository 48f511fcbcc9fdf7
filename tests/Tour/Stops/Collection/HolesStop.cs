using System.Linq;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;

namespace Tour.Stops.Collection;

/// <summary>Treasures with holes: everything there, one part missing, several missing.</summary>
public sealed class HolesStop : Stop
{
    public override string Name => "collection-holes";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        MyUserData.SaveFirstTimeDescription(MyUserData.FirstTimeDescriptionType.CollectionList);
        var missing = MasterData.collections.Single(static row => row.id == 2).GetParts()[1].itemId;
        MyUserData.Instance!.userItems.RemoveAll(item => item.itemId == missing);
        visitor.Change<CollectionListScene>();
        visitor.Wait(3);
        visitor.Picture("still");
        visitor.Drag(568, 200, 568, 420, 0.4f);
        visitor.Wait(1);
    }
}
