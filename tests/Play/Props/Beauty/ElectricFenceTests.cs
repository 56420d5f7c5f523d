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
    private const string LEVER = "Lever/fence-switch-off";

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
            Carry(person, 220, 560);
            WaitSeconds(3);
            looks.Add(Assert.Single(Doubles).GetComponentBelow<SpriteRenderer>()!.Sprite!);
            Assert.False(IsSeen(person));
            Assert.Equal(Doubles[0].Transform.X, person.Transform.X, 0.2f); // if they were elsewhere, the strip would offer them as well

            CarryDoubleAway();
            Assert.Empty(Doubles);
            Assert.True(IsSeen(person) && person.Transform.Parent!.GetComponent<PlacementCollider>() is not null);
        }
        Assert.Equal(_everyKind.Length, looks.Count);
    }

    [Theory, InlineData(520), InlineData(660), InlineData(740)]
    public void Whoever_is_let_go_anywhere_before_it_is_shocked_again_and_again(float y)
    {
        foreach (string who in new string[] { "Poppy", "Zuri" })
        {
            Carry(Toy(who), who == "Zuri" ? 200 : 380, y);
            Assert.False(IsSeen(Toy(who)));
        }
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
        Carry(Toy("Poppy"), 300, 560);
        Carry(Toy("Bo"), 160, 560);
        Game.Pause();
        AssertAllAreSeen();
        Game.Resume();
        WaitSeconds(1);
        AssertBothAreShocked();

        if (isKilled) Restart();
        else LeaveAndComeBack();
        WaitSeconds(3);
        AssertBothAreShocked();
        Carry(Toy("Max"), 230, 560);
        LookAt(0);
        for (int taps = 0; taps < 3; taps++) Tap(Doubles[^1]);
        Game.Pause();
        AssertAllAreSeen();
    }

    [Fact]
    public void Its_lever_frees_all_who_stand_there_and_shocks_them_together()
    {
        Carry(Toy("Poppy"), 300, 560);
        Carry(Toy("Max"), 180, 560);
        Tap(LEVER);
        WaitSeconds(1);
        Assert.Empty(Doubles);
        Carry(Toy("Jin"), 420, 560);
        Assert.True(All<CharacterController>().TrueForAll(IsSeen));

        Tap(LEVER);
        WaitSeconds(1);
        Assert.Equal(3, Doubles.Count);
    }

    [Fact]
    public void Whoever_is_called_away_leaves_no_double_and_is_not_taken_back()
    {
        Carry(Toy("Poppy"), 300, 560);
        Assert.Single(Doubles);
        CallPerson(Cast.Poppy, Here.Place.Point(510, 500));
        Assert.Empty(Doubles);

        Tap(LEVER);
        Assert.Equal(5.1f, Toy("Poppy").Transform.X, 0.1f);
        Assert.True(IsSeen(Toy("Poppy")));
    }

    [Fact]
    public void Who_floats_over_it_is_shocked_only_when_they_land()
    {
        Tap(LEVER);
        Carry(Toy("Poppy"), 300, 560);
        Toy("sweet-floating").GetRequiredComponent<SpecialSeeds>().AddEffectToCharacter(Person("Poppy").Transform);
        WaitSeconds(0.5f);
        Tap(LEVER);
        WaitSeconds(1);
        Assert.Empty(Doubles);

        WaitSeconds(8);
        Assert.Single(Doubles);
        Assert.False(IsSeen(Toy("Poppy")));
    }

    [Theory, InlineData("Mum", "Mum", 0.1f), InlineData("Mum", "Yeti", 0.6f), InlineData("Bo", "Little Yeti", 0.1f)]
    public void A_grown_yeti_jumps_higher_with_fright(string who, string name, float jumpHeight)
    {
        Toy(who).Name = name;
        Hold(Toy(name), Here.Place.Point(300, 500)).Up();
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

    private static void AssertAllAreSeen()
    {
        Assert.Equal(_everyKind.Select(who => who.Name).Order(), All<CharacterController>().Select(person => person.Name).Order());
        Assert.True(All<CharacterController>().TrueForAll(IsSeen));
        Assert.True(Doubles.TrueForAll(shocked => shocked.GameObject.HideFlags == Object.NEVER_SAVE));
    }

    private static bool IsSeen(Component person) => person.Transform.Y < Board.Units(Board.HEIGHT);

    // Not by Carry: the double is gone as soon as it is touched, and the finger holds the person instead.
    private void CarryDoubleAway() => Press(Assert.Single(Doubles)).Rest(frames: 2).MoveTo(Here.Place.Point(560, 400), 10).Rest().Up();
}
