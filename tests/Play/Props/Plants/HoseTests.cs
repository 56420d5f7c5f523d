using Content;
using Content.Plants;
using Framework.Extensions;
using static Content.Pictures.Garden;

namespace Play;

public class HoseTests() : PropTest(FurnishRoom)
{
    private static Transform Nozzle => Part<Transform>("Hose/Nozzle");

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
        Assert.Equal(0, MeasureMovement(() => Part<Transform>("Hose/Joint12").X), 0.05f);

        Finger finger = Press(Part<Clickable>("Hose/Nozzle")).MoveTo(hook + new Vector2(1.5f, 1), frames: 20).Rest();
        Assert.Equal((true, true), (IsShown("Hose/Nozzle/Jet"), Nozzle.X > hook.X + 1));
        finger.Up();
        WaitSeconds(3);
        Assert.False(IsShown("Hose/Nozzle/Jet"));
        Assert.True(Nozzle.Y < hook.Y, $"{hook} {Nozzle.PositionXY}");

        Vector2 left = Nozzle.PositionXY;
        LeaveAndComeBack();
        AssertNear(left, Nozzle.PositionXY, within: 0.1f);
        Press(Part<Clickable>("Hose/Nozzle")).MoveTo(hook + new Vector2(0.2f, 0.2f), frames: 20).Rest().Up();
        WaitSeconds(1);
        AssertNear(hook, Nozzle.PositionXY, within: 0.01f);
    }

    [Fact]
    public void Its_water_washes_whoever_gets_it_and_lets_flowers_grow()
    {
        Person("Bo").SetSkinColor(Color.Red, save: false);
        Vector2 before = Person("Bo").Transform.PositionXY + new Vector2(-1.8f, 0);
        Finger finger = Press(Part<Clickable>("Hose/Nozzle")).MoveTo(before, frames: 20).Rest(20);
        Assert.Equal(Person("Bo").skinColor, Person("Bo").Head!.GetUnlitColor());

        finger.MoveTo(Board.Point(220, 560), frames: 40).Rest(30);
        Assert.Equal("plant-flower-pink", SpriteOf("Flower bed/plant-large"));
        finger.Up();
    }

    [Fact]
    public void Its_water_lets_what_was_sown_grow_faster()
    {
        SeedPlant plant = Part<SeedPlant>("Flower pot/Earth");
        Carry(Toy("seed-tomato"), Part<Socket>("Flower pot/Earth"));
        Assert.Equal((true, 0), (plant.isGrowing, plant.animator.currentIndex));
        plant.CancelInvokes(); // by itself it would grow every two seconds
        Press(Part<Clickable>("Hose/Nozzle")).MoveTo(Board.Point(400, 580), frames: 25).Rest(10).Up();
        Assert.Equal(1, plant.animator.currentIndex);
    }

    [Fact]
    public void A_hose_sprays_also_in_a_finger_that_has_let_go_and_taken_it_again_at_once()
    {
        Clickable nozzle = Part<Clickable>("Hose/Nozzle");
        Press(nozzle).Up();
        Press(nozzle).Rest(30);
        Assert.True(IsShown("Hose/Nozzle/Jet"));
    }
}
