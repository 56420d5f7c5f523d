using static Content.Pictures.FairyHouse;

namespace Content;

/// <summary>The fairy's house. She is so small that buttons, matchboxes and teacups are her furniture.</summary>
public sealed class FairyHouse : Place
{
    public static readonly PlaceDefinition Definition = new FairyHouse().Define();

    public override float Width => 4095;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Wood;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.FairyHouse.Day, Sounds.FairyHouse.Night);

    public override Doorway[] Doorways =>
    [
        new(FairyGarden.Definition, 150, 556, door => door.Layers(DoorOpen, DoorFrame)) { ArrowHeight = 338, View = DoorView },
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Wall, Pictures.FairyHouse.Floor);
        scenery.PutAlong(Strand, [980, 2180, 3124], Board.FLOOR_Y);
        scenery.PutAlong(Vine, [620, 2600, 3640], 44);
        scenery.AddFairyWindow();
    }

    protected override void Furnish(Stage room)
    {
        room.AddFairyDressingRoom();
        room.AddFairyParlour();
        room.AddGuestRoom(); // from x = 2250 on
        room.AddFairyThings();
        room.AddPerson(FairyHousePeople.Fern, 314, 730);
    }
}
