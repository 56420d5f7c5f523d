using Content.Cooking;
using Content.Lights;
using static Content.Pictures.ShipGalley;

namespace Content;

/// <summary>
/// The pirate ship's kitchen, the galley, where the dishes look like sea animals and ships. The machines are on the left, the tables in the
/// middle, and on the right the counter for soups.
/// </summary>
public sealed class ShipGalley : Place
{
    public static readonly PlaceDefinition Definition = new ShipGalley().Define();

    private const float FOOT_Y = 606; // of the furniture along the wall

    public override float Width => 5460;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Wood;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Galley.Day, Sounds.Galley.Night);

    public override Doorway[] Doorways =>
    [
        new(ShipDeck.Definition, 150, 550, GalleyWalls.AddSwingingDoors) { ArrowHeight = 398, View = DoorView },
    ];

    protected override void Paint(Backdrop scenery) => scenery.AddGalleyWalls();

    protected override void Furnish(Stage room)
    {
        room.AddCeilingLamps([420, 730, 2050, 2700, 3480, 4250, 5360], switchX: 378, switchY: 262, looks: (LampOff, LampOn));
        room.AddGalleyDecorations();

        room.AddJuiceBarrels(580, FOOT_Y);
        room.AddSubmarineMachine(1120, FOOT_Y, PizzaFish1, BurgerCrab1, SandwichBoat1, IcePearl1);
        room.AddWhaleOven(1700, FOOT_Y, menuX: 216, menuY: 200 - FOOT_Y, CakeWhale1, BreadTurtle1, SoupSeaweed1, BiscuitsShell1);
        room.AddGalleyCounter(2320, FOOT_Y);
        room.AddLongTable(3500, 618);
        room.AddSoupCorner(4400, FOOT_Y);
        room.AddLarder();
    }
}
