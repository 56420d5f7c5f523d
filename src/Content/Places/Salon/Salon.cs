using Content.Lights;
using Content.Ways;
using static Content.Pictures.Doors;
using static Content.Pictures.Salon;

namespace Content;

/// <summary>The salon, a floor above the music club: hairdressing and face painting on the left, beauty care on the right.</summary>
public sealed class Salon : Place
{
    public static readonly PlaceDefinition Definition = new Salon().Define();

    public override float Width => 4480; // the first 700 are for the stairs and the lift

    public override Asset<ColliderMaterial> Underfoot => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Salon.Day, Sounds.Salon.Night);

    public override Doorway[] Doorways =>
    [
        Stairways.Down(Club.Definition, 430, StairsClubDownBack, StairsClubDownFront),
        Stairways.Up(Roof.Definition, 604, StairsRoofUpBack, StairsRoofUpFront),
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.Along(Wall, Floor);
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
