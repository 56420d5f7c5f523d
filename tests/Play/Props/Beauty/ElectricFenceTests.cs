using Content;
using Content.Beauty;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests of an electric fence. Whoever is let go before it gets a harmless shock: they vanish out of sight above the room, and a
/// double with its hair on end stands in their place until a finger touches it.
/// </summary>
public class ElectricFenceTests() : PropTest(FurnishRoom)
{
    private const string LEVER = "Lever/fence-switch-off"; // turns the fence on and off
    private const float BEFORE_FENCE_Y = 560; // pixels. The fence reaches from x = 100 to 500

    private static readonly CastMember[] _everyKind =
        [Cast.Mum, Cast.Grandpa, Cast.Zuri, Cast.Jin, Cast.Poppy, Cast.Max, Cast.Pia, Cast.Bo];

    private static List<Draggable> Doubles => All<Draggable>().FindAll(toy => toy.Name.StartsWith("Shocked"));

    private static void FurnishRoom(Stage room)
    {
        room.AddElectricFence(300, 664);
        room.AddMagicSweets(1600, 650);
        foreach ((int index, CastMember who) in _everyKind.Index()) room.AddPerson(who, 680 + 90 * index, 730);
    }

    [Fact]
    public void Each_kind_has_a_double_of_its_own_that_gives_way_to_them_at_a_touch()
    {
        HashSet<Sprite> looks = [];
        foreach (CastMember who in Enumerable.Reverse(_everyKind)) // the babies first, or grown-ups would take them onto their arms
        {
            Draggable person = Toy(who.Name);
            Carry(person, 220, BEFORE_FENCE_Y);
            WaitSeconds(3);
            looks.Add(Assert.Single(Doubles).GetComponentBelow<SpriteRenderer>()!.Sprite!);
            Assert.False(IsSeen(person));

            // The person is right above the double: the strip of people offers everybody who is to the left or right of the view.
            Assert.Equal(Doubles[0].Transform.X, person.Transform.X, 0.2f);

            CarryDoubleAway();
            Assert.Empty(Doubles);
            Assert.True(IsSeen(person) && person.Transform.Parent!.GetComponent<PlacementCollider>() is not null);
        }
        Assert.Equal(_everyKind.Length, looks.Count);
    }

    [Theory, InlineData(520), InlineData(660), InlineData(740)]
    public void Whoever_is_let_go_anywhere_before_it_is_shocked_again_and_again(float y)
    {
        foreach ((string who, float putAtX) in new[] { ("Poppy", 380f), ("Zuri", 200f) })
        {
            Carry(Toy(who), putAtX, y);
            Assert.False(IsSeen(Toy(who)));
        }

        // A tap on a double brings the person back, who falls onto the mat and gets the next shock. The new double is in the same place.
        float x = Doubles[0].Transform.X;
        for (int shocks = 0; shocks < 4; shocks++)
        {
            Tap(Doubles.MinBy(shocked => MathF.Abs(shocked.Transform.X - x))!);
            WaitSeconds(1);
        }
        Assert.Equal(2, Doubles.Count);
        Assert.Contains(Doubles, shocked => MathF.Abs(shocked.Transform.X - x) < 0.05f);
        Assert.Equal(_everyKind.Length - 2, All<CharacterController>().Count(IsSeen));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Left_or_killed_in_the_middle_everybody_is_there_once_and_is_shocked_anew(bool isKilled)
    {
        Carry(Toy("Poppy"), 300, BEFORE_FENCE_Y);
        Carry(Toy("Bo"), 160, BEFORE_FENCE_Y);

        // While the game pauses, there are no doubles, as it may end then.
        Game.Pause();
        AssertAllAreSeen();
        Game.Resume();
        WaitSeconds(1);
        AssertBothAreShocked();

        if (isKilled) Restart();
        else LeaveAndComeBack();
        WaitSeconds(3);
        AssertBothAreShocked();

        // Nobody is lost either if the game pauses right after some shocks.
        Carry(Toy("Max"), 230, BEFORE_FENCE_Y);
        LookAt(0);
        for (int taps = 0; taps < 3; taps++) Tap(Doubles[^1]);
        Game.Pause();
        AssertAllAreSeen();
    }

    [Fact]
    public void Its_lever_frees_all_who_stand_there_and_shocks_them_together()
    {
        Carry(Toy("Poppy"), 300, BEFORE_FENCE_Y);
        Carry(Toy("Max"), 180, BEFORE_FENCE_Y);
        Tap(LEVER);
        WaitSeconds(1);
        Assert.Empty(Doubles);
        Carry(Toy("Jin"), 420, BEFORE_FENCE_Y);
        Assert.True(All<CharacterController>().TrueForAll(IsSeen));

        Tap(LEVER);
        WaitSeconds(1);
        Assert.Equal(3, Doubles.Count);
    }

    [Fact]
    public void Whoever_is_called_away_leaves_no_double_and_is_not_taken_back()
    {
        Carry(Toy("Poppy"), 300, BEFORE_FENCE_Y);
        Assert.Single(Doubles);
        CallPerson(Cast.Poppy, Here.Place.Point(510, 500));
        Assert.Empty(Doubles);

        Tap(LEVER); // brings back everybody who is hidden, of whom Poppy must be none
        Assert.Equal(5.1f, Toy("Poppy").Transform.X, 0.1f);
        Assert.True(IsSeen(Toy("Poppy")));
    }

    [Fact]
    public void Who_floats_over_it_is_shocked_only_when_they_land()
    {
        Tap(LEVER); // turns the fence off
        Carry(Toy("Poppy"), 300, BEFORE_FENCE_Y);
        LetFloat("Poppy");
        WaitSeconds(0.5f);
        Tap(LEVER); // turns the fence on
        WaitSeconds(1);
        Assert.Empty(Doubles);

        WaitSeconds(8);
        Assert.Single(Doubles);
        Assert.False(IsSeen(Toy("Poppy")));
    }

    // The fence knows yetis by their names only, so anybody can be made one.
    [Theory, InlineData("Mum", "Mum", 0.1f), InlineData("Mum", "Yeti", 0.6f), InlineData("Bo", "Little Yeti", 0.1f)]
    public void A_grown_yeti_jumps_higher_with_fright(string who, string newName, float jumpHeight)
    {
        Toy(who).Name = newName;
        Hold(Toy(newName), Here.Place.Point(300, 500)).Up();
        WaitUntil(() => Doubles.Count == 1);
        float startledY = Doubles[0].Transform.Y;
        WaitSeconds(1);
        Assert.Equal(jumpHeight, startledY - Doubles[0].Transform.Y, 0.05f);
    }

    /// <summary>Asserts that Poppy and Bo are hidden, and that their doubles stand on the floor.</summary>
    private static void AssertBothAreShocked()
    {
        Assert.Equal(2, Doubles.Count);
        Assert.All(Doubles, shocked => Assert.Equal(0.42f, shocked.GetLowestPoint, 0.05f));
        Assert.False(IsSeen(Toy("Poppy")) || IsSeen(Toy("Bo")));
    }

    /// <summary>Asserts that everybody is in the room once and isn't hidden, and that no double would be saved.</summary>
    private static void AssertAllAreSeen()
    {
        Assert.Equal(_everyKind.Select(who => who.Name).Order(), All<CharacterController>().Select(person => person.Name).Order());
        Assert.True(All<CharacterController>().TrueForAll(IsSeen));
        Assert.True(Doubles.TrueForAll(shocked => shocked.GameObject.HideFlags == Object.NEVER_SAVE));
    }

    /// <summary>Returns whether a person is in the room, and not hidden above it.</summary>
    private static bool IsSeen(Component person) => person.Transform.Y < Board.Units(Board.HEIGHT);

    /// <summary>Does the magic of a sweet that makes people float for a while.</summary>
    private static void LetFloat(string person) =>
        Toy("sweet-floating").GetRequiredComponent<SpecialSeeds>().AddEffectToCharacter(Person(person).Transform);

    // Not by Carry: the double is gone as soon as it is touched, and the finger holds the person instead.
    private void CarryDoubleAway() => Press(Assert.Single(Doubles)).Rest(frames: 2).MoveTo(Here.Place.Point(560, 400), 10).Rest().Up();
}
