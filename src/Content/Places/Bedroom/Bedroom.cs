using Content.Art;
using Content.Household;
using Content.Lights;
using Content.Puzzles;
using Content.Rides;
using Content.Toys;
using static Content.Pictures.Bedroom;

namespace Content;

/// <summary>The bedroom: the grown-ups' beds on the left, then the children's, their play corner, and the door to the bathroom.</summary>
public sealed class Bedroom : Place
{
    public static readonly PlaceDefinition Definition = new Bedroom().Define();

    // Furniture that has a shelf over it.
    public const float COT_X = 2140;
    public const float GROWN_UPS_BED_X = 2510;
    public const float TOY_CHEST_X = 3780;

    public override float Width => 6040;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Wood;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Ambience.BedroomDay, Sounds.Ambience.BedroomNight);

    public override Doorway[] Doorways =>
    [
        Doorway.Indoors(LivingRoom.Definition, 124, sign: Icons.CouchAndLamp),
        Doorway.Indoors(Bathroom.Definition, 5916, sign: Icons.Bathtub),
    ];

    protected override void Paint(Backdrop scenery) => scenery.AddFullWidthStrips(Wall, Floor).AddBedroomViews();

    protected override void Furnish(Stage room)
    {
        room.AddBedroomWindows();
        room.AddCeilingFan(1290);
        room.AddCuckooClock(1860, 100);
        room.AddToyShelves();
        room.AddFairyLights(4180, 40);

        room.AddDressingTable(440, 600);
        room.AddDoubleBed(BedroomWalls.LEFT_WINDOW_X, 622).AddPerson(Cast.Uncle);
        room.AddCot(COT_X, 630).AddPerson(Cast.Teddy);
        room.AddBunkBed(2962, 604).Upper.AddPerson(Cast.Idris);
        room.AddChildsBed(BedroomWalls.RIGHT_WINDOW_X, 608).AddClothDoll();
        room.AddGrownUpsBed(GROWN_UPS_BED_X, 612);
        Switch bedsideLamp = room.AddBedsideTable(1198, 604);
        Switch ceilingLamp = room.AddPendant(2730);
        room.AddWallSwitch(276, 330, bedsideLamp, ceilingLamp);
        room.AddWardrobe(1500, 604);
        room.AddChestOfDrawers(1860, 600);

        room.AddToyChest(TOY_CHEST_X, 604);
        room.AddDollsHouse(4060, 606);
        room.AddDressingUpCorner(4360, 600);
        room.HideKey(HiddenKeys.Blue, 2740, 610);
        room.AddWandPictures(5320, 110);
        room.AddPinBoard(4670, 262);
        room.AddHats(5040, 602);
        room.AddFrogMachine(5366, 606);
        room.AddEasel(5640, 612);
        room.AddRockingHorse(3596, 738).AddPerson(Cast.Mila);
        room.AddFloorToys();
    }
}
