using Content.Castle;
using Content.Cooking;
using Content.Lights;
using static Content.Pictures.CastleKitchen;

namespace Content;

/// <summary>The castle's kitchen, and the workshop where dolls are sewn.</summary>
/// <remarks>Positions are pixels: of the foot of what stands on the floor, and of the middle of what hangs.</remarks>
public sealed class CastleKitchen : Place
{
    public static readonly PlaceDefinition Definition = new CastleKitchen().Define();

    public const float SILL_Y = 410;
    public const float WORKSHOP_WINDOW_X = 2990;

    public override float Width => 4095;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.CastleKitchen.Day, Sounds.CastleKitchen.Night);

    // The steps behind the door lead down, below the floor.
    public override Doorway[] Doorways => [StairDoors.To(Fairground.Definition, x: 146, y: 550, stairsHeight: 0)];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Wall);
        float[] windowXs = [1940, 2340, WORKSHOP_WINDOW_X];
        foreach (float x in windowXs)
        {
            scenery.AddWindowView(Pictures.Ballroom.Window, x, SILL_Y).WithWindowFrame(Pictures.Ballroom.WindowFrame);
        }
        scenery.PutAlong(Beam, [20, 1346, 2780, 4075], Board.FLOOR_Y);
        scenery.AddFullWidthStrips(Pictures.CastleKitchen.Floor);
    }

    protected override void Furnish(Stage room)
    {
        room.AddCeilingLamps([820, 1613, 2500, 3240], switchX: 790, switchY: 320);
        (Holder openOven, _) = room.AddHearthOvens(470, 604);
        openOven.AddToy(Foods.Bread);
        Switch cheering = room.AddMouseCook(752, 700);
        room.AddCakeMixer(1064, 640).TurnsOn(cheering);
        room.AddSoftIceMachine(1494, 620);
        room.AddPenguinMachine(1732, 620);
        room.AddConeStand(1613, 706); // between the two machines, which both make ice cream
        room.AddPanRail(2140, 66);
        room.AddBanquetTable(2180, 620);
        room.AddHungryKnight(2626, 630);
        room.AddDollWorkshop(); // from x = 2800 on
        room.AddKitchenThings();

        room.AddPerson(CastleKitchenPeople.Tobias, 1400, 736);
        room.AddPerson(CastleKitchenPeople.Yusuf, 2510, 734);
    }
}
