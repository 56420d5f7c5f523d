using Content;
using Content.Fairies;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests of the skull island. The face on its rock calls Neva, the hero from the mountain. If she is on the island already, a puff of
/// smoke shows where she was. The face on its gate sends whoever waits there into the ferry.
/// </summary>
public class SkullIslandTests : PlaceTest
{
    [Theory, InlineData(false), InlineData(true)]
    public void The_rock_calls_the_hero_from_the_mountain_or_from_a_chair(bool isOnAChair)
    {
        Enter(Mountain.Definition);
        Enter(SkullIsland.Definition);
        Transform puff = Part<CorvelleThirdMenuCharacterPullMorrick>("Skull rock/Face").puff!.Transform;
        Vector2 unusedPosition = puff.PositionXY;
        Tap("Skull rock/Face");
        WaitSeconds(2);
        Assert.Equal(unusedPosition, puff.PositionXY); // she was in another place, where no puff is needed
        if (isOnAChair)
        {
            Carry(Toy("Neva"), Part<Socket>("Sun lounger/Seat"));
            Assert.True(Person("Neva").IsInSocket);
            Tap("Skull rock/Face");
            WaitSeconds(2);
            Assert.NotEqual(unusedPosition, puff.PositionXY);
        }

        CharacterController hero = Person("Neva");
        Assert.False(hero.IsInSocket);
        Assert.InRange(hero.Transform.X, 10, 13); // before the rock
        Assert.NotNull(hero.Transform.Parent?.GetComponent<PlacementCollider>());
        Assert.DoesNotContain(hero.GetComponentsBelow<Draggable>(), thing =>
            thing.keyTag == LittleFairies.MaskKind.Value || thing.keyTag == LittleFairies.HornKind.Value);
        Carry(Toy("Neva"), Part<Socket>("Sun lounger/Seat"));
        Assert.True(Person("Neva").IsInSocket, "She does not sit down any more.");
        Enter(Mountain.Definition);
        Assert.DoesNotContain(All<CharacterController>(includeInactive: true), person => person.Name == "Neva");
    }

    [Fact]
    public void The_hero_comes_beside_whoever_stands_before_the_rock()
    {
        Enter(Mountain.Definition);
        Enter(SkullIsland.Definition);
        CharacterController scout = Person("Beach scout");
        Carry(Toy("Beach scout"), 1160, 640);
        WaitSeconds(1);
        Tap("Skull rock/Face");
        WaitSeconds(2);
        Assert.True(MathF.Abs(Person("Neva").Transform.X - scout.Transform.X) > 1, "One of them hides the other.");
    }

    [Fact]
    public void Who_stands_in_the_open_hut_takes_what_one_hands_them()
    {
        Enter(SkullIsland.Definition);
        Carry(Toy("soccer-ball"), Person("Hut girl").socketData.handLeft!);
        Assert.True(Toy("soccer-ball").IsChildOf(Person("Hut girl")));
    }

    [Fact]
    public void A_knock_brings_out_who_hides_in_the_hut()
    {
        Enter(SkullIsland.Definition);
        Tap("Hiding hut/Door");
        WaitSeconds(1.5f);
        Assert.False(Person("Hide-and-seeker").IsInSocket);
        Restart();
        Tap("Hiding hut/Door frame");
        Tap("Hiding hut/Door");
        WaitSeconds(1);
        Assert.NotNull(Person("Hide-and-seeker").Transform.Parent?.GetComponent<PlacementCollider>());
    }

    [Fact]
    public void Once_they_are_out_of_the_hut_a_baby_can_hide_in_it()
    {
        Enter(SkullIsland.Definition);
        Tap("Hiding hut/Door");
        WaitSeconds(1.5f);
        Carry(Toy("Sand baby"), 1640, 540);
        Assert.True(Toy("Sand baby").IsChildOf(Part<Transform>("Hiding hut")));
    }

    [Fact]
    public void The_gate_seats_two_in_the_ferry_side_by_side()
    {
        Enter(SkullIsland.Definition);
        Tap("Gate/Face");
        WaitSeconds(1);
        Carry(Toy("Beach scout"), Part<Socket>("Gate/Standing place"));
        Tap("Gate/Face");
        WaitSeconds(1);
        Socket bench = Part<Socket>("Ferry's bench");
        float[] offsets = [.. bench.Elements.Select(passenger => passenger.Transform.X - bench.Transform.X).Order()];
        Assert.Equal(2, offsets.Length);
        Assert.InRange(offsets[0], -1, -0.4f);
        Assert.InRange(offsets[1], 0.4f, 1);

        LeaveAndComeBack(); // afterwards the gate, which has room for one, can't have both back
        Assert.All(["Ferry guest", "Beach scout"], name => Assert.True(Person(name).IsInSocket, $"{name} fell into the water."));
    }

    /// <param name="button">What sends the ferry off. With null, the child leaves the island instead.</param>
    [Theory, InlineData(null), InlineData("Off we go"), InlineData("Boat's arrow")]
    public void The_gate_sends_its_guest_into_the_ferry(string? button)
    {
        Enter(SkullIsland.Definition);
        Assert.False(IsShown("Off we go"));
        Tap("Gate/Face");
        WaitSeconds(1);
        Socket bench = Part<Socket>("Ferry's bench");
        Assert.Equal("Ferry guest", Assert.Single(bench.Elements).Name);

        if (button is not null)
        {
            Tap(button);
            AwaitRoom(PirateBay.Definition);
            WaitSeconds(1);
            Assert.NotNull(Person("Ferry guest").Transform.Parent?.GetComponent<PlacementCollider>());
        }
        else
        {
            LeaveAndComeBack();
            Assert.Equal("Ferry guest", Assert.Single(Part<Socket>("Gate/Standing place").Elements).Name);
        }
    }
}
