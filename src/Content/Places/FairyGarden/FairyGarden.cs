using Content.Animals;
using Content.Fairies;
using static Content.Pictures.FairyDoors;
using static Content.Pictures.FairyGarden;

namespace Content;

/// <summary>A garden of giant flowers and mushrooms, with a rainbow tree, a pond, and animals that know tricks.</summary>
public sealed class FairyGarden : Place
{
    public static readonly PlaceDefinition Definition = new FairyGarden().Define();

    private const float RED_MUSHROOM_X = 244;
    private const float RED_MUSHROOM_Y = 604;

    public override float Width => 4500;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Grass;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.FairyGarden.Day, Sounds.FairyGarden.Night);

    public override Doorway[] Doorways =>
    [
        new(FairyHouse.Definition, RED_MUSHROOM_X - 28, RED_MUSHROOM_Y, door => door.Layers(MushroomRedDoorClosed))
        { ArrowHeight = 232, ArrivesAside = 140 },
        new(Campsite.Definition, 4330, 600, door => door.Layers(DoorCampsiteClosed, DoorCampsiteFrame)),
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddSky(sunX: 800, sunY: 84);
        scenery.AddFullWidthStrips(Wood, Meadow).AddSnowOnGround();
        scenery.Put(Pictures.FairyGarden.Stream, FairyGardenWater.BRIDGE_X, Board.FLOOR_Y + 4);
        AddFairysHouse(scenery, RED_MUSHROOM_X, RED_MUSHROOM_Y);
        scenery.AddFireflies(
            (630, 250), (870, 230), (1310, 190), (1720, 200), (2110, 300), (2290, 330), (2640, 250), (3190, 310), (3540, 240), (4230, 220));
    }

    protected override void Furnish(Stage room)
    {
        AddSeatsOnRedMushroom(room, RED_MUSHROOM_X, RED_MUSHROOM_Y);
        room.AddFairyFlowers();
        room.AddFairyWater(); // from 1700 to 2700
        room.AddFairyHomes(); // from x = 2700 on
        room.AddFruitLamps();
        room.AddRainbowTree(1100, 606);
        room.AddHoppingBunny(1010, 726);
        room.AddChatteringParrot(2800, 606);
        room.AddBlueButterfly((560, 430), (740, 440), (980, 330));
        room.AddYellowButterfly((1454, 524), (1640, 270), (2040, 560));
        room.AddFairyGardenThings();
    }

    /// <summary>Adds the red mushroom in which the fairy lives. Its windows are lit at night.</summary>
    private static void AddFairysHouse(Backdrop scenery, float x, float y)
    {
        Piece mushroom = scenery.AddGroup("Red mushroom", x, y).Layers(MushroomRed).IgnoredByLamps().SnowCovers(MushroomRedSnow);
        mushroom.LitAtNight(MushroomRedLights).AtNightInScenery().Shows(mushroom.AddLight(84, -155, size: 0.4f));
        mushroom.TouchArea(0, -340, width: 330, height: 110).Tapped().Wobbles().Sounds(Sounds.Tap.Spring).Puffs(Puff.Sparkles, 0, -420);
    }

    /// <summary>Adds three seats on the cap of the red mushroom, which is part of the scenery.</summary>
    private static void AddSeatsOnRedMushroom(Stage room, float x, float y)
    {
        const float SEAT_Y = -330;

        Piece cap = room.AddGroup("Red cap", x, y);
        cap.AddChair(-110, SEAT_Y, width: 150);
        cap.AddChair(0, SEAT_Y, width: 150);
        cap.AddChair(110, SEAT_Y, width: 150);
    }
}
