using static Content.Pictures.Kitchen;

namespace Content;

/// <summary>The kitchen, between the living room and the garden.</summary>
public sealed class Kitchen : Place
{
    public static readonly PlaceDefinition Definition = new Kitchen().Define();

    public override float Width => 3000;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.KitchenDay, Sounds.Ambience.KitchenNight);

    public override Doorway[] Doorways =>
    [
        Doorway.Indoors(LivingRoom.Definition, 116),
        Doorway.Indoors(Garden.Definition, 2876, Pictures.LivingRoom.DoorView),
    ];

    protected override void Paint(Backdrop scenery) => scenery.Walls(Wall, Tiles, Skirting).Along(every: 1000, Floor);

    protected override void Furnish(Stage room) => room.Toy(Icons.SoccerBall, Stuff.Ball, 600, 700, high: 56);
}
