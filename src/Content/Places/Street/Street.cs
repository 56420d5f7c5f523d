using static Content.Pictures.Street;

namespace Content;

/// <summary>The street, from the family's cottage to the playground.</summary>
public sealed class Street : Place
{
    public static readonly PlaceDefinition Definition = new Street().Define();

    public override float Width => 3400;

    public override bool IsOutdoors => true;

    public override float GroundLine => 600;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.StreetDay, Sounds.Ambience.StreetNight);

    public override Doorway[] Doorways =>
    [
        new(LivingRoom.Definition, 136, 600, front => front.Layers(Cottage, CottageDoorClosed)),
        new(Shop.Definition, 580, 600, front => front.Layers(ToyShop, ToyShopDoorClosed)),
        new(Garden.Definition, 1240, 600, gate => gate.Layers(GardenGate, GardenGateDoorOpen)),
        new(Playground.Definition, 3110, 600, gate => gate.Layers(PlaygroundGate, PlaygroundGateDoorOpen)),
    ];

    protected override void Paint(Backdrop scenery) => scenery.Horizon(town: 40).Along(every: 480, Paving, Kerb, Road);

    protected override void Furnish(Stage room)
    {
        room.StreetLamp(452, 618);
        room.Toy(Icons.SoccerBall, Stuff.Ball, 600, 700, high: 56);
    }

    /// <summary>The street is where a child comes in, and other apps of the family may lengthen it.</summary>
    protected override Room NewRoom() => new StreetRoom
    {
        RoomType = Room.RoomTypes.Entrance,
        roomSettingOverrides =
            [new() { gameId = App.GAME_ID, roomLimits = new Vector2(0, Board.Units(Width)), cameraPositionInRoom = Start / Width }],
    };
}
