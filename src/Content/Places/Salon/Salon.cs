using Content.Lights;
using Content.Ways;
using static Content.Pictures.Doors;
using static Content.Pictures.Salon;

namespace Content;

/// <summary>
/// The beauty salon in the town house, between the music club and the roof: the stairs and the lift on the left, then hairdressing and face
/// painting, and beauty care on the right.
/// </summary>
public sealed class Salon : Place
{
    public static readonly PlaceDefinition Definition = new Salon().Define();

    public override float Width => 4480;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Salon.Day, Sounds.Salon.Night);

    public override Doorway[] Doorways =>
    [
        Stairways.Down(Club.Definition, 430, StairsClubDownBack, StairsClubDownFront),
        Stairways.Up(Roof.Definition, 604, StairsRoofUpBack, StairsRoofUpFront),
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Wall, Floor);
        scenery.AddSalonWindowViews();
    }

    protected override void Furnish(Stage room)
    {
        room.AddTownHouseLift(Definition);
        room.AddCeilingLamps([1150, 2020, 3180, 3700], switchX: 730, switchY: 245, looks: (LampOff, LampOn));
        room.AddHairdressing();
        room.AddBeautyCare();
    }
}
