using System;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Util;

namespace Halvo.Models.Data;

public class StampData : MasterRow<StampData>, Term
{
    public DateTime startAt { get; set; }
    public DateTime endAt { get; set; }

    public bool isOpen(DateTime now) => now.Between(startAt, endAt);

    public static Operation<Asset<Sprite>> LoadStampAsync(SceneObject? target, int stampId) =>
        RowPictures.Load("stamp", $"stamp_{stampId}", target);
}
