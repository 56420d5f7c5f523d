using Content.Animals;
using Content.Cooking;
using Content.Household;
using Content.Lights;
using Content.Ways;
using static Content.Pictures.Kitchen;

namespace Content;

/// <summary>The kitchen, from the fridge by the living room's door, past stove and counter, to the garden door.</summary>
public sealed class Kitchen : Place
{
    public static readonly PlaceDefinition Definition = new Kitchen().Define();

    private const float SINK_WINDOW_X = 868;
    private const float TABLE_WINDOW_X = 3240;
    private const float SILL_Y = 300;
    private const float COUNTER_X = 2740; // where food is ordered and served
    private const float MOUSE_HOLE_X = 3740;

    public override float Width => 5420;

    public override float FirstViewX => 960;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Ambience.KitchenDay, Sounds.Ambience.KitchenNight);

    public override Doorway[] Doorways =>
    [
        Doorway.Indoors(LivingRoom.Definition, 116, sign: Icons.CouchAndLamp),
        Doorway.ToOutdoors(Garden.Definition, 4950),
        Stairways.Down(Cellar.Definition, 5240, Pictures.Doors.CellarStairsBack, Pictures.Doors.CellarStairsFront),
    ];

    protected override Asset<Texture2D>[] LoadingTips => [Tips.Open, Tips.Hand, Tips.Tap];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Wall, Tiles, Skirting, Floor);
        scenery.AddWindowView(Pictures.Views.Hills, SINK_WINDOW_X, SILL_Y);
        scenery.AddWindowView(Pictures.Views.Hills, TABLE_WINDOW_X, SILL_Y);
        scenery.ChuteTo(Bathroom.Definition, Pictures.LivingRoom.WayBathroom, 3580, 430);
    }

    protected override void Furnish(Stage room)
    {
        room.AddKitchenWindows(SINK_WINDOW_X, TABLE_WINDOW_X, SILL_Y);

        room.AddFullFridge(380, 606);
        room.AddSinkUnits(SINK_WINDOW_X, 602);
        room.AddStoveWithDinner(1281, 602);
        room.AddWallCupboards(1613);
        room.AddUtensilWall(1963);
        room.AddWorktop(1749, 602);
        room.AddDumbWaiter(2222);

        room.AddMenuBoard(COUNTER_X, 446);
        room.AddCounter(COUNTER_X, 606);

        // Each ticket shows the dishes that somebody has ordered.
        room.AddOrderRail(COUNTER_X, 100,
            [OrderTicketSoup, OrderTicketPancakes],
            [OrderTicketPancakes, OrderTicketPizza],
            [OrderTicketPizza, OrderTicketBurger, OrderTicketSoup],
            [OrderTicketBurger, OrderTicketPancakes]);
        room.AddCupDispenser(3002, 392);
        room.AddTreatShelf(TABLE_WINDOW_X, 446);
        room.AddBreakfastTable(TABLE_WINDOW_X, 680);
        room.AddPedalBin(3630, 612);

        room.AddMicrowaveCorner(4235, 602);
        room.AddPlayTable(4800, 734);

        room.AddMouseHole(MOUSE_HOLE_X);
        room.AddToy(Foods.CheeseWedge, MOUSE_HOLE_X - 46, 612, height: 32);
        room.AddDogWithBowl(560, 724);
        room.AddDrummingBaby(1090, 730);
        room.AddMumWithTray(2420, 722);
        room.AddShopping(2085, 730);

        room.AddCeilingLamps([560, 2420, 3740, 4600], switchX: 3740, switchY: 350);
        room.AddKitchenGifts();
    }
}
