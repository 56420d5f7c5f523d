using Content.Animals;
using Content.Household;
using Content.Lights;
using Content.Puzzles;
using Content.Ways;
using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>
/// The living room of the family's cottage: the front door and the coat hooks on the left, the fireside with most of the family in the
/// middle, and the doors to the kitchen and the bedroom on the right.
/// </summary>
public sealed class LivingRoom : Place
{
    public static readonly PlaceDefinition Definition = new LivingRoom().Define();

    private const float FRONT_DOOR_X = 116;
    private const float ARRIVAL_HEIGHT = 70; // above the foot of the wall, from where people fall to the floor

    public override float Width => 4740;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Wood;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Ambience.HomeDay, Sounds.Ambience.HomeNight);

    public override Doorway[] Doorways =>
    [
        Doorway.ToOutdoors(Street.Definition, FRONT_DOOR_X),
        Doorway.Indoors(Kitchen.Definition, 4370, sign: Icons.PotOfFood),
        Doorway.Indoors(Bedroom.Definition, 4616, sign: Icons.Bed),
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Wall, Wainscot, Skirting, Floor);
        scenery.AddWindowViews();
        scenery.AddWelcomeSign(330, 652);
        scenery.AddWaySign(4150, 640);
        AddBubbleArrival(scenery, SeaBed.Definition);
        AddBubbleArrival(scenery, Hub.Definition);
    }

    protected override void Furnish(Stage room)
    {
        room.AddWindows();
        room.AddPictures();
        Switch lanterns = room.AddLanterns(590);
        room.AddLamps(lanterns);
        room.AddCeilingFan(3080);

        room.AddBell(258, 170, lanterns);
        room.AddCoatHooks(590, 200);
        room.AddMatWithTowel(470, 700);
        room.AddFlowerTable(478, 588);
        room.AddWastepaperBin(762, 634);

        room.AddBookcase(900, 596);
        room.AddFireplace(1760, 590).AddOrnaments();
        room.AddSofa(1290, 638);
        room.AddLogBasket(1926, 642);
        room.AddArmchair(2056, 636);
        room.AddSideboard(2324, 594);
        room.AddGlobeShelf(2660, 150);
        room.AddGlassCase(2634, 594).AddTreasures();
        room.AddButtonCupboard(2900, 594).AddKeepsakes();
        (Surface high, Surface middle, Surface low) = room.AddWallBed(3540, 600);
        LivingRoomCupboards.FillWallBed(high, middle, low);
        room.AddWallMirror(3130, 140);
        room.AddCalendar(3950, 26);
        room.AddTeaTable(1086, 728);

        room.AddToys();
        room.AddFlySwatter(2180, 734);
        room.AddFly(2260, 250);
        room.AddLivingRoomGifts();
        room.HideKey(HiddenKeys.Red, 1830, 610); // invisible until a hunt for keys begins
    }

    /// <summary>Adds the point by the front door at which people arrive who come home from another place in a bubble.</summary>
    private static void AddBubbleArrival(Backdrop scenery, PlaceDefinition from) =>
        scenery.AddGroup($"Way from {from.Name}", FRONT_DOOR_X, Board.FLOOR_Y).AddArrival(from, 0, -ARRIVAL_HEIGHT);
}
