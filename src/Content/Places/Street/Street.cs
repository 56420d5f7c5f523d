using Content.Animals;
using Content.Lights;
using Content.Plants;
using Content.Shops;
using Content.Vehicles;
using Content.Water;
using Content.Ways;
using static Content.Pictures.Street;

namespace Content;

/// <summary>
/// The street, from the family's cottage on the left to the harbour. Beyond the harbour lies the seaside, which belongs to the street only
/// if the child also has the game under the sea.
/// </summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the place. On the floor, what stands further down is in front; on the wall, what is
/// added later. <see cref="Furnish"/> runs only when a child comes here for the first time; later visits load what was saved. So a change
/// there shows only in a new world. Nothing is put onto the road at the lower edge, where vehicles drive.
/// </remarks>
public sealed class Street : Place
{
    public const float FRONT_Y = 600; // the y at which the houses stand
    public const float HOME_WIDTH = 8350; // without the seaside

    // The name of the doorway from the playground, by which the shuttle bus finds whoever arrives there.
    private const string FROM_PLAYGROUND = "Arrival from the playground";

    public static readonly PlaceDefinition Definition = new Street().Define();

    public override float Width => 11680;

    /// <summary>Puts the middle of the street without its seaside where Santa's sleigh lands.</summary>
    public override float LeftEnd => SantaVehicleTask._middleOfTheScreen - Board.Units(HOME_WIDTH) / 2;

    public override float WidthBeyondEnds => 1640; // more than one view

    public override bool IsOutdoors => true;

    public override float GroundLineY => FRONT_Y;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Ambience.StreetDay, Sounds.Ambience.StreetNight);

    public override Doorway[] Doorways =>
    [
        new(LivingRoom.Definition, StreetFronts.COTTAGE_X, FRONT_Y),
        new(Shop.Definition, StreetFronts.TOY_SHOP_X, FRONT_Y),
        new(Garden.Definition, StreetFronts.GARDEN_X, FRONT_Y),
        new(Cafe.Definition, StreetFronts.BAKERY_X, FRONT_Y),
        new(Playground.Definition, StreetFronts.PLAYGROUND_X, FRONT_Y) { ArrivalMark = FROM_PLAYGROUND },
        new(Garage.Definition, StreetFronts.GARAGE_X, FRONT_Y, door => door.Layers(GarageDoorOpen)),
        new(Studio.Definition, StreetFronts.SCHOOL_X, FRONT_Y),
        new(Arcade.Definition, StreetFronts.TOWN_HOUSE_X, FRONT_Y),
        new(Station.Definition, StreetFronts.METRO_X, FRONT_Y) { ArrowTurn = 90 },
        new(Harbour.Definition, StreetFronts.HARBOUR_X, FRONT_Y),
        new(SeaStation.Definition, StreetSeaside.METRO_X, FRONT_Y) { ArrowTurn = 90 },
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddHorizon(townHeight: 40, sunX: 1110, sunY: 90).AddTrees();
        scenery.AddTreesPastTheEnds();
        scenery.AddFullWidthStrips(Paving);
        AddChalkDrawings(scenery);
        scenery.AddSnowOnGround();
        scenery.AddFullWidthStrips(Kerb, Road); // drawn over the snow, since the road is kept clear
        scenery.PutAlong(ZebraCrossing, [2620, 6590, 9410], FRONT_Y);
        scenery.AddFronts();
        Piece signOfZoo = scenery.AddSignOfGameToCome("talloway.zoo", 4125, 455);
        scenery.AddTownMap(6262, 644, signOfZoo);
        scenery.AddCrickets(1050, FRONT_Y);
        scenery.AddCrickets(4130, FRONT_Y);
        scenery.AddCrickets(7256, FRONT_Y);
        scenery.AddManhole(1130, 728, Icons.MouseFace, Sounds.Animal.Mouse);
        scenery.AddManhole(7520, 728, Icons.Octopus, Sounds.Water.Bubbles);
        scenery.AddBunting(from: 4066, to: 4474, y: 262);
        scenery.AddBunting(from: 7446, to: 7886, y: 84);
        AddPuddles(scenery);
        scenery.AddSnowman(836, 632).AddSnowman(8060, 634).AddSnowman(11210, 636);
    }

    protected override void Furnish(Stage room)
    {
        room.AddStreetLamps([452, 1376, 1996, 3346, 4060, 4480, 5262, 5746, 7250, 8306, 9406, 9848, 11080], 618);

        room.AddShopSign(966, 196);
        room.AddLetterBoxWithMail(352, 622);
        room.AddBench(1064, 640);
        room.AddScooter(1690, 640);

        room.AddHydrant(2070, 650);
        room.AddFireStation();
        room.AddTrafficLight(2700, 622);
        room.AddBusStop(2252, 640, busX: 1640);
        room.AddShuttleBus(3330, FROM_PLAYGROUND);
        room.AddNewspaperStand(2866, 622);
        room.AddBinWithLitter(3268, 630);

        room.AddHospitalDoor();
        Holder basin = room.AddFountain(4270, 650);
        basin.AddBoats();

        room.AddRollerSkater();
        room.AddSchoolYard();
        room.AddDrinkingFountain(5812, 636);
        room.AddTrafficLight(6524, 622);
        room.AddMusicianAtMetro();
        room.AddQuay();
        room.AddSeasideLife();
        room.AddStreetGifts();

        room.AddPerson(Cast.Neighbour, 3480, 650).Carries(Cast.Lulu, Side.Right);
        room.AddPerson(Cast.Jin, 1430, 662).Holds(Flowers.Tulip, Side.Right);
        room.AddStreetToys();
    }

    /// <summary>
    /// The street is where a child enters the game. Each game of the family shows it from another start, and up to another end.
    /// </summary>
    protected override Room NewRoom() => new StreetRoom
    {
        RoomType = Room.RoomTypes.Entrance,
        roomSettingOverrides =
        [
            new() { gameId = App.HOME_GAME_ID, roomLimits = LimitsUpTo(HOME_WIDTH), cameraPositionInRoom = FirstViewX / HOME_WIDTH },
            new() { gameId = App.SEA_GAME_ID, roomLimits = LimitsUpTo(Width), cameraPositionInRoom = StreetSeaside.START_X / Width },
        ],
    };

    private static void AddChalkDrawings(Backdrop scenery)
    {
        scenery.AddOrnament(ChalkHopscotch, 660, 650).Pressed().Wobbles().PlaysNextSound(Sounds.ToyMusic.XylophoneKeys).Puffs(Puff.Notes);
        scenery.AddOrnament(ChalkSun, 3000, 654).Pressed().Wobbles().Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles);
        scenery.AddOrnament(ChalkSnail, 6400, 660).Pressed().Wobbles().PlaysNextSound(Sounds.ToyMusic.XylophoneKeys).Puffs(Puff.Notes);
    }

    private static void AddPuddles(Backdrop scenery)
    {
        scenery.AddPuddle(330, 724).AddPuddle(1330, 664, isLarge: false).AddPuddle(1850, 730).AddPuddle(3100, 722);
        scenery.AddPuddle(3480, 660, isLarge: false).AddPuddle(4420, 732).AddPuddle(5330, 726).AddPuddle(5900, 664, isLarge: false);
        scenery.AddPuddle(6760, 730).AddPuddle(7300, 664, isLarge: false).AddPuddle(8160, 728).AddPuddle(8900, 726);
        scenery.AddPuddle(9870, 664, isLarge: false).AddPuddle(10480, 730).AddPuddle(11200, 664, isLarge: false);
    }

    /// <summary>The left and the right limit, in the world, of a street that ends at <paramref name="x"/>.</summary>
    private Vector2 LimitsUpTo(float x) => new(LeftEnd, Point(x, 0).X);
}
