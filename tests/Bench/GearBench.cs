/*
 * Builds the gear list on a bare canvas, without its scene, and times it at rest and while a Mover
 * shifts the content. The master document is handed to RootService and empty user data is set
 * before the list is cut from the scene's prototype and filled.
 */
using System.IO;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo;
using Halvo.Desktop;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Bench;

/// <summary>Shelves with 1,000 pieces of gear: at rest and scrolled.</summary>
public sealed class GearBench : IBench
{
    public string Name => "gear";

    public void Run(Table table)
    {
        using var host = Frames.OpenGame();
        var document = Json.Read<ClientDataJsonResponse>(File.ReadAllBytes(Path.Combine(Folders.Content, "documents", "master.json")))!;
        RootService.OnReceiveClientDataJsonResponse(document);
        MyUserData.Instance = new UserinfoResponse { characters = [], userBattleItems = [] };
        var page = new SceneObject("Page").Add<Canvas>();
        SceneObject.Instantiate(Layouts.Get("Gear/ThumbnailTexture")!);
        var list = SceneObject.Instantiate(Layouts.Get("Gear/EquipItemListScene")!.Prototype.GetBelow<BattleItemGridList>()!, page.Object);
        list.Rect.Size = new Vector2(1120, 492);
        var kinds = document.battleItems;
        // Kinds and levels go round: with 300 kinds, piece 301 gets the kind at index 1 and level
        // 2.
        list.Setup(Enumerable.Range(1, 1000).Select(i => new EquipItemListItemParam(
            new UserBattleItemData { id = i, battleItemId = kinds[i % kinds.Count].id, level = 1 + i % 5 }, EquipItemListItem.Mode.ItemList, static _ => false)));
        for (var i = 0; i < 60; i++) host.Step();
        table.Measure("1,000 pieces at rest", host);
        list.Object.Add<Mover>().Content = list.scrollRect.Content!;
        // The content has moved by 600 before the time is taken.
        for (var i = 0; i < 60; i++) host.Step();
        table.Measure("scrolled by 10 in each frame", host);
    }

    sealed class Mover : Component
    {
        int way = 1;

        public UiRect Content { get; set; } = null!;

        protected override void OnUpdate()
        {
            // Turns just past either end: 12000 still goes on to 12010, and the next update turns
            // and lands on 12000 again. That one step must lead back inside, or the direction
            // would flip in each frame.
            if (Content.Y > 12000 || Content.Y < 0) way = -way;
            Content.AnchoredPosition += new Vector2(0, 10 * way);
        }
    }
}
