using static Content.Pictures.FairyHouse;

namespace Content;

/// <summary>The fairy's house. She is so small that buttons, matchboxes and teacups are her furniture.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. What is painted later is in front, while furniture,
/// toys and people on the floor are sorted by their y. What <see cref="Furnish"/> adds is saved after the first visit, so a change to it is
/// seen only in a new world.
/// </remarks>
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
        scenery.Put(Strand, [980, 2180, 3124], Board.FLOOR_Y);
        scenery.Put(Vine, [620, 2600, 3640], 44);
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
