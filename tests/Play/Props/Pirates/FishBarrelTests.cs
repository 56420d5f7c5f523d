using Content;
using Content.Pirates;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests the barrel with a magic fish. A tap on the barrel lets the fish out. A tap on the flying fish turns it into a diamond, which falls
/// down. A tap on the diamond breaks it, and then the fish is back in the barrel.
/// </summary>
public class FishBarrelTests() : PropTest(FurnishRoom)
{
    /// <summary>How the fish is when the room is saved.</summary>
    public enum State { Swimming, Diamond, DiamondInHand, Broken, GoneForGood }

    private const float FISH_SCALE = 0.2f;
    private const float DIAMOND_SCALE = 1;

    /// <summary>The fish, or the diamond that it has become.</summary>
    private static Draggable Fish => Toy("Barrel fish");

    private static float Scale => Fish.Transform.LocalScale.X;

    private static string Look => SpriteOf(PictureOf("Barrel fish"));

    /// <summary>Whether the fish is at its place in the water. While it swims through the air, it only belongs there.</summary>
    private static bool IsInBarrel => Fish.GetComponentAbove<Socket>()?.Name == "Water" && Fish.Transform.LocalPosition == Vector3.Zero;

    private static void FurnishRoom(Stage room)
    {
        room.AddFishBarrel(900, 640);
        room.AddPerson(Cast.Max, 300, 720);
    }

    [Fact]
    public void The_fish_swims_out_drops_as_a_diamond_and_comes_back_when_that_breaks()
    {
        Assert.True(IsInBarrel);
        LetFishOut();
        Assert.False(IsInBarrel);
        Assert.Equal(FISH_SCALE, Scale);
        Assert.True(MeasureMovement(() => Fish.Transform.X) > 0.5f);

        TurnFishIntoDiamond();
        Assert.Equal(DIAMOND_SCALE, Scale);
        Assert.Equal("diamond", Look);
        Assert.NotNull(Fish.Transform.Parent?.GetComponent<PlacementCollider>()); // it lies on the floor

        Tap(Fish); // breaks the diamond
        Assert.False(IsInBarrel);
        WaitSeconds(3.2f);
        AssertFishIsInBarrel();
        Assert.False(Fish.draggableCollider.IsEnabled);

        LetFishOut(); // once more
        Assert.False(IsInBarrel);
    }

    [Fact]
    public void Left_alone_it_swims_home()
    {
        Tap("Fish barrel/Touch");
        WaitUntil(() => IsInBarrel);
        WaitSeconds(0.3f);
        Assert.True(Part<Clickable>("Fish barrel/Touch").clickableCollider.IsEnabled); // the fish can be let out again
    }

    [Theory]
    [InlineData(State.Swimming)]
    [InlineData(State.Diamond)]
    [InlineData(State.DiamondInHand)]
    [InlineData(State.Broken)]
    [InlineData(State.GoneForGood)]
    public void Whenever_the_room_is_saved_it_is_back_in_its_barrel(State state)
    {
        LetFishOut();
        if (state != State.Swimming) TurnFishIntoDiamond();
        switch (state)
        {
            case State.DiamondInHand:
                Carry(Fish, Part<Socket>("Max/Hand Left Socket"));
                Assert.NotNull(Fish.GetComponentAbove<CharacterController>());
                break;
            case State.Broken:
                Tap(Fish);
                break;
            case State.GoneForGood:
                Object.DestroyNow(Fish.GameObject); // another fish moves in then
                break;
        }

        Restart();
        AssertFishIsInBarrel();
        LetFishOut();
        Assert.False(IsInBarrel);
    }

    [Fact]
    public void A_finger_does_not_carry_the_diamond_off_to_another_place()
    {
        Enter(ShipCabin.Definition);
        RemoveEverybody();
        LetFishOut();
        TurnFishIntoDiamond();

        Carry(Fish, GhostRoom.Definition); // at the door, it turns into the fish and stays behind
        Assert.DoesNotContain(All<Draggable>(includeInactive: true), thing => thing.Name == "Barrel fish");

        Enter(ShipCabin.Definition);
        Assert.True(IsInBarrel);
        Assert.Equal("barrel-fish", Look);
    }

    private static void AssertFishIsInBarrel()
    {
        Assert.True(IsInBarrel);
        Assert.Equal(FISH_SCALE, Scale);
        Assert.Equal("barrel-fish", Look);
    }

    private void LetFishOut()
    {
        Tap("Fish barrel/Touch");
        WaitSeconds(1);
    }

    private void TurnFishIntoDiamond()
    {
        Part<Clickable>("Barrel fish/Skin").SimulateTap(); // a test's finger would miss the fish, which swims too fast
        WaitSeconds(3);
    }
}
