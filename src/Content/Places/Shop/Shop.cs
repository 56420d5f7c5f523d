using static Content.Pictures.Shop;

namespace Content;

/// <summary>The shop: food by the door, toys and clothes further in.</summary>
public sealed class Shop : Place
{
    public static readonly PlaceDefinition Definition = new Shop().Define();

    public override float Width => 4096;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.ShopDay, Sounds.Ambience.ShopNight);

    public override Doorway[] Doorways =>
    [
        new(Street.Definition, 250, 550, door => door.Layers(DoorView, DoorLeafLeft, DoorLeafRight, DoorFrame)) { ArrowHeight = 398 },
    ];

    protected override void Paint(Backdrop scenery) => scenery.Walls(Wall, Floor);

    protected override void Furnish(Stage room)
    {
        room.Toy(Icons.SoccerBall, Stuff.Ball, 600, 700, high: 56);
        room.AddOrderStand(900, 600);
    }
}
