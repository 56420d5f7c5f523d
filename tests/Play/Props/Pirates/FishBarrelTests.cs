using Content;
using Content.Pirates;
using Framework.Extensions;

namespace Play;

public class FishBarrelTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddFishBarrel(900, 640);
        room.AddPerson(Cast.Max, 300, 720);
    }

    private static Draggable Fish => Toy("Barrel fish");

    private static string Look => SpriteOf(PictureOf("Barrel fish"));

    private static bool IsInBarrel =>
        Fish.GetComponentAbove<Socket>()?.Name == "Water" && Fish.Transform.LocalPosition == Vector3.Zero;

    [Fact]
    public void The_fish_swims_out_drops_as_a_diamond_and_comes_back_when_that_breaks()
    {
        Assert.True(IsInBarrel);
        Tap("Fish barrel/Touch");
        WaitSeconds(1);
        Assert.Equal((false, 0.2f), (IsInBarrel, Fish.Transform.LocalScale.X));
        Assert.True(MeasureMovement(() => Fish.Transform.X) > 0.5f);

        CatchFish();
        Assert.Equal((1f, "diamond"), (Fish.Transform.LocalScale.X, Look));
        Assert.NotNull(Fish.Transform.Parent?.GetComponent<PlacementCollider>());

        Tap(Fish);
        Assert.False(IsInBarrel);
        WaitSeconds(3.2f);
        Assert.Equal((true, 0.2f, "barrel-fish"), (IsInBarrel, Fish.Transform.LocalScale.X, Look));
        Assert.False(Fish.draggableCollider.IsEnabled);
        Tap("Fish barrel/Touch"); // and all begins anew
        WaitSeconds(1);
        Assert.False(IsInBarrel);
    }

    [Fact]
    public void Left_alone_it_swims_home()
    {
        Tap("Fish barrel/Touch");
        WaitUntil(() => IsInBarrel);
        WaitSeconds(0.3f);
        Assert.True(Part<Clickable>("Fish barrel/Touch").clickableCollider.IsEnabled);
    }

    [Theory]
    [InlineData("while it swims")]
    [InlineData("as a diamond")]
    [InlineData("in a hand")]
    [InlineData("broken")]
    [InlineData("gone for good")]
    public void Whenever_the_room_is_saved_it_is_back_in_its_barrel(string when)
    {
        Tap("Fish barrel/Touch");
        WaitSeconds(1);
        if (when != "while it swims") CatchFish();
        if (when == "in a hand") Carry(Fish, Part<Socket>("Max/Hand Left Socket"));
        if (when == "in a hand") Assert.NotNull(Fish.GetComponentAbove<CharacterController>());
        if (when == "broken") Tap(Fish);
        if (when == "gone for good") Object.DestroyNow(Fish.GameObject); // then another one moves in

        Restart();
        Assert.Equal((true, 0.2f, "barrel-fish"), (IsInBarrel, Fish.Transform.LocalScale.X, Look));
        Tap("Fish barrel/Touch");
        WaitSeconds(1);
        Assert.False(IsInBarrel);
    }

    [Fact]
    public void A_finger_does_not_carry_the_diamond_off_to_another_place()
    {
        Enter(ShipCabin.Definition);
        RemoveEverybody();
        Tap("Fish barrel/Touch");
        WaitSeconds(1);
        CatchFish();

        Carry(Fish, GhostRoom.Definition);
        Assert.DoesNotContain(All<Draggable>(includeInactive: true), thing => thing.Name == "Barrel fish");

        Enter(ShipCabin.Definition);
        Assert.Equal((true, "barrel-fish"), (IsInBarrel, Look));
    }

    private void CatchFish()
    {
        Part<Clickable>("Barrel fish/Skin").SimulateTap(); // it is too quick for a test
        WaitSeconds(3);
    }
}
