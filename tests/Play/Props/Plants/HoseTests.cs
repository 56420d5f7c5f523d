using Content;
using Content.Plants;
using Framework.Extensions;
using static Content.Pictures.Garden;

namespace Play;

/// <summary>
/// Tests the garden hose. Its nozzle hangs on a hook, and sprays to the right for as long as a finger holds it. The water washes people,
/// and makes plants grow.
/// </summary>
public class HoseTests() : PropTest(FurnishRoom)
{
    private static Transform Nozzle => Part<Transform>("Hose/Nozzle");

    private static Clickable NozzleGrip => Part<Clickable>("Hose/Nozzle");

    private static bool IsSpraying => IsShown("Hose/Nozzle/Jet");

    private static void FurnishRoom(Stage room)
    {
        room.AddHose(683, 640, ground: 716);
        room.AddPerson(Cast.Bo, 1150, 720);
        room.AddToy(Soils.Pot, 560, 720);
        room.AddToy(Crop.Tomatoes.NewSeed(), 900, 740);
        room.AddFlowerBed(300, 700, FlowerBedWet, PlantFlowerPink, PlantFlowerPink);
    }

    [Fact]
    public void It_hangs_still_sprays_while_it_is_held_and_snaps_into_its_holder()
    {
        Vector2 hook = Nozzle.PositionXY;
        Transform middleOfHose = Part<Transform>("Hose/Joint12");
        Assert.Equal(0, MeasureMovement(() => middleOfHose.X), 0.05f);

        Finger finger = Press(NozzleGrip).MoveTo(hook + new Vector2(1.5f, 1), frames: 20).Rest();
        Assert.True(IsSpraying);
        Assert.True(Nozzle.X > hook.X + 1);

        // Let go away from the hook, the nozzle falls, and lies there until the next visit.
        finger.Up();
        WaitSeconds(3);
        Assert.False(IsSpraying);
        Assert.True(Nozzle.Y < hook.Y, $"{hook} {Nozzle.PositionXY}");
        Vector2 whereItFell = Nozzle.PositionXY;
        LeaveAndComeBack();
        AssertNear(whereItFell, Nozzle.PositionXY, within: 0.1f);

        // Let go near the hook, it hangs itself up.
        Press(NozzleGrip).MoveTo(hook + new Vector2(0.2f, 0.2f), frames: 20).Rest().Up();
        WaitSeconds(1);
        AssertNear(hook, Nozzle.PositionXY, within: 0.01f);
    }

    [Fact]
    public void Its_water_washes_whoever_gets_it_and_lets_flowers_grow()
    {
        CharacterController bo = Person("Bo");
        bo.SetSkinColor(Color.Red, save: false); // as if he had been painted; his own colour stays known
        Vector2 leftOfBo = bo.Transform.PositionXY + new Vector2(-1.8f, 0);
        Finger finger = Press(NozzleGrip).MoveTo(leftOfBo, frames: 20).Rest(20);
        Assert.Equal(bo.skinColor, bo.Head!.GetUnlitColor());

        Vector2 leftOfFlowerBed = Board.Point(220, 560);
        finger.MoveTo(leftOfFlowerBed, frames: 40).Rest(30);
        Assert.Equal("plant-flower-pink", SpriteOf("Flower bed/plant-large"));
        finger.Up();
    }

    [Fact]
    public void Its_water_lets_what_was_sown_grow_faster()
    {
        SeedPlant plant = Part<SeedPlant>("Flower pot/Earth");
        Carry(Toy("seed-tomato"), Part<Socket>("Flower pot/Earth"));
        Assert.True(plant.isGrowing);
        Assert.Equal(0, plant.animator.currentIndex); // the first picture, which is a sprout

        plant.CancelInvokes(); // by itself it would grow every two seconds
        Vector2 leftOfPot = Board.Point(400, 580);
        Press(NozzleGrip).MoveTo(leftOfPot, frames: 25).Rest(10).Up();
        Assert.Equal(1, plant.animator.currentIndex);
    }

    [Fact]
    public void A_hose_sprays_also_in_a_finger_that_has_let_go_and_taken_it_again_at_once()
    {
        Press(NozzleGrip).Up();
        Press(NozzleGrip).Rest(30);
        Assert.True(IsSpraying);
    }
}
