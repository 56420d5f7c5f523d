using Content;
using Framework.Custom;
using Framework.UI;
using ShipStates = Framework.Custom.CorvelleSecondPirateShipFloating.ShipStates;

namespace Play;

public class PirateBayTests() : PlaceTest(PirateBay.Definition)
{
    private const string WHEEL = "Ship's wheel/Wheel";
    private const float BOBBING_HEIGHT = 0.5f; // units by which what floats may rise or sink

    /// <summary>The ship itself stays where it is: its <c>background</c>, which is the sea with all that lies in it, moves past.</summary>
    private static CorvelleSecondPirateShipFloating Ship => Part<CorvelleSecondPirateShipFloating>("Flying ship");

    private static bool CanWalkOff => IsShown("To SkullIsland");

    [Fact]
    public void The_wheel_lifts_the_ship_which_sails_to_the_other_end_and_back()
    {
        const float LENGTH_OF_TRIP = 21; // units
        Vector2 start = Ship.background.LocalXY;
        Tap(WHEEL);
        Assert.Equal(ShipStates.goingUp, Ship.shipState);
        Assert.False(CanWalkOff);
        WaitUntil(() => Ship.shipState == ShipStates.goingLeft);
        Assert.True(Ship.background.LocalY < start.Y - 2, "The sea does not sink.");
        Assert.Equal(1, CountPlaying(Sounds.PirateBay.Flying));

        WaitUntil(() => Ship.shipState == ShipStates.standing);
        Assert.Equal(start.X + LENGTH_OF_TRIP, Ship.background.LocalX);
        Assert.Equal(start.Y, Ship.background.LocalY);
        Assert.False(CanWalkOff);
        Assert.Equal(0, CountPlaying(Sounds.PirateBay.Flying));

        Tap(WHEEL);
        WaitUntil(() => Ship.shipState == ShipStates.standing);
        Assert.Equal(start, Ship.background.LocalXY);
        Assert.True(CanWalkOff);

        Tap(WHEEL);
        Tap(WHEEL);
        WaitUntil(() => Ship.shipState == ShipStates.standing);
        Assert.Equal(start, Ship.background.LocalXY);
        Assert.True(CanWalkOff);
        Assert.True(IsShown("Boat's arrow"));
    }

    [Fact]
    public void A_child_rides_on_the_turtle()
    {
        Carry(Person("Plank diver").GetRequiredComponent<Draggable>(), Part<Socket>("turtle/Seat"));
        Assert.True(Person("Plank diver").IsChildOf(Toy("turtle")));
    }

    [Fact]
    public void The_confetti_cannon_shoots_a_ball_into_the_sea()
    {
        Carry(Toy("beach-ball"), Part<Socket>("Confetti cannon/Spot"));
        Assert.Equal("Spot", Toy("beach-ball").Transform.Parent!.Name);
        Tap("Confetti cannon");
        WaitSeconds(3);
        Assert.Contains("Water", Toy("beach-ball").Transform.Path);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("beach-ball")));
    }

    [Theory, InlineData(false, 5), InlineData(true, 5), InlineData(true, 1)]
    public void Left_in_mid_air_it_lies_still_on_the_water_afterwards(bool isRestart, float seconds)
    {
        Tap(WHEEL);
        WaitSeconds(seconds);
        if (isRestart) Restart();
        else LeaveAndComeBack();
        WaitSeconds(1);
        Assert.Equal(ShipStates.standing, Ship.shipState);
        Assert.Equal(Ship.downFloat, Ship.background.LocalY);
        Assert.False(Ship.wheelAnimator!.IsRunning);
        Assert.Equal(0, CountPlaying(Sounds.PirateBay.Flying));
        Assert.True(IsShown("Boat's arrow"), "There is no way off.");
        AssertStays(Ship.background);
        Assert.False(Part<Transform>("Cloud bank").GetComponentsBelow<SpriteRenderer>().Exists(cloud => cloud.Color.A > 0));
    }

    [Theory, InlineData("lands"), InlineData("is left"), InlineData("is closed")]
    public void What_is_in_the_sea_is_below_while_the_ship_flies_and_there_again_once_it(string ends)
    {
        const float TOP_OF_CLOUDS = 1.4f; // units
        Carry(Toy("Plank diver"), 400, 700);
        string[] inSea = ["Plank diver", "duck", "beach-ball", "Castaway", "crab", "sandwich"];
        Vector2[] positionsBefore = [.. inSea.Select(PositionOf)];
        Vector2 positionOnDeck = PositionOf("drum");

        Tap(WHEEL);
        WaitUntil(() => Ship.shipState == ShipStates.goingLeft);
        foreach (string name in inSea)
            Assert.True(Toy(name).draggableCollider.Bounds.Max.Y < TOP_OF_CLOUDS, $"{name} looks out of the clouds.");
        Carry(Toy("teddy-bear"), 250, 300); // beside the ship
        Carry(Toy("First mate"), 2480, 250); // on its other side
        Assert.All(["teddy-bear", "First mate"], name => Assert.True(PositionOf(name).Y < 0, $"{name} did not fall through the clouds."));

        if (ends == "lands") WaitUntil(() => Ship.shipState == ShipStates.standing);
        else if (ends == "is left") LeaveAndComeBack();
        else Restart();
        WaitSeconds(1);
        foreach ((string name, Vector2 before) in inSea.Zip(positionsBefore))
            AssertNear(before, PositionOf(name), within: BOBBING_HEIGHT);
        Assert.Equal(positionOnDeck, PositionOf("drum"));
        Assert.All(["teddy-bear", "First mate"], name => Assert.InRange(PositionOf(name).Y, 0, 2));

        static Vector2 PositionOf(string name) => Toy(name).Transform.PositionXY;
    }

    [Theory, InlineData("teddy-bear"), InlineData("Plank diver")]
    public void The_deck_holds_what_is_put_down_between_the_cannon_and_the_figurehead(string name)
    {
        Assert.All([500, 560, 640], x =>
        {
            Carry(Toy(name), PirateBay.SHIP_X + x, PirateBay.DECK_Y - 200);
            Assert.True(Toy(name).IsChildOf(Part<Transform>("On deck")), Reach.NameOf(Toy(name)));
        });
    }

    [Fact]
    public void Who_falls_into_the_sea_as_it_sinks_swims_no_higher_than_others()
    {
        Draggable diver = Toy("Plank diver");
        Carry(diver, 400, 650);
        WaitSeconds(2);
        float afloat = diver.Transform.Y;
        Hold(diver, Here.Place.Point(400, 650)).Up();
        Tap(WHEEL);
        WaitUntil(() => Ship.shipState == ShipStates.standing);
        Assert.InRange(diver.Transform.Y, afloat - BOBBING_HEIGHT, afloat + BOBBING_HEIGHT);
    }

    [Fact]
    public void The_boat_takes_two_to_the_skull_island_where_they_sit_in_another()
    {
        Carry(Toy("Plank diver"), Part<Socket>("Lowered boat/Bench"));
        Assert.Equal(2, Part<Socket>("Lowered boat/Bench").Count);
        Tap("Boat's arrow");
        AwaitRoom(SkullIsland.Definition);
        WaitSeconds(1);
        Socket seat = Part<Socket>("Arrival boat/SittingSocket_FindThis");
        Assert.Equal(["Plank diver", "Rower"], seat.Elements.Select(passenger => passenger.Name).Order());
        Assert.True(MathF.Abs(seat.Elements[0].Transform.X - seat.Elements[1].Transform.X) > 0.9f, "They sit on each other.");

        LeaveAndComeBack();
        Assert.False(IsShown("Arrival boat"));
        Assert.All(["Plank diver", "Rower"], name => Assert.True(Person(name).GameObject.IsActiveInHierarchy));
    }

    [Fact]
    public void Who_walks_the_plank_jumps_into_the_sea_and_is_in_the_strip_of_people_after_a_restart()
    {
        Image menu = Find<MenuMain>().mainMenuButton!.GetRequiredComponent<Image>();
        Carry(Toy("Plank diver"), Part<Socket>("Plank/Standing place"));
        WaitSeconds(5);
        Assert.False(Person("Plank diver").GameObject.IsActiveInHierarchy);
        Assert.Same(Pictures.Ui.ButtonBoy.Value, menu.Sprite); // a boy has gone into the strip of people
        WaitSeconds(3);
        Assert.Same(Pictures.Ui.ButtonCharacters.Value, menu.Sprite);
        Restart();
        OpenPeopleStrip("Male Child");
        WaitSeconds(2);
        Assert.Equal("Plank diver", PeopleStrip.menuCharacterElements[0].character.Name);
    }

    [Fact]
    public void Who_is_caught_in_the_middle_of_that_jump_stays_where_they_are_put()
    {
        Carry(Toy("Plank diver"), Part<Socket>("Plank/Standing place"));
        WaitUntil(() => Toy("Plank diver").IsChildOf(Part<Socket>("Under the plank/Standing place")));
        Carry(Toy("Plank diver"), 2400, 700);
        LeaveAndComeBack();
        Assert.True(IsShown("Plank diver"));
    }

    [Fact]
    public void The_crocodile_giggles_four_times_and_then_sleeps_and_eats_sandwiches()
    {
        for (int taps = 0; taps < 3; taps++) Tickle();
        LeaveAndComeBack();
        Tickle();
        Assert.True(IsShown("Ticklish crocodile/Giggling"));
        Assert.False(IsShown("Ticklish crocodile/Dozing"));
        Tickle();
        Assert.False(IsShown("Ticklish crocodile/Giggling"));
        Assert.True(IsShown("Ticklish crocodile/Dozing"));

        Draggable sandwich = Toy("sandwich");
        Carry(sandwich, Part<Socket>("Ticklish crocodile/Inside"));
        Assert.False(IsShown("Ticklish crocodile/Dozing"));
        Assert.True(IsShown("Ticklish crocodile/Chewing"));
        WaitSeconds(3);
        Assert.False(sandwich.GameObject.IsActiveInHierarchy);
        Assert.True(IsShown("Ticklish crocodile/Giggling"));
        Assert.False(IsShown("Ticklish crocodile/Chewing"));

        void Tickle() => Tap("Ticklish crocodile");
    }

    [Fact]
    public void The_crocodile_by_the_plank_eats_too()
    {
        Draggable sandwich = Toy("sandwich");
        Carry(sandwich, Part<Socket>("Crocodile/Mouth"));
        Assert.False(sandwich.GameObject.IsActiveInHierarchy);
    }

    [Theory, InlineData("Ship's provisions"), InlineData("Castaway")]
    public void What_is_dropped_over_somebody_in_the_water_falls_into_it_too(string swimmer)
    {
        Carry(Toy(swimmer), 2410, 610);
        Carry(Toy("drum"), 2410, 500);
        Assert.NotNull(Toy("drum").Transform.Parent?.GetComponent<PlacementCollider>());
    }

    [Fact]
    public void What_is_held_over_the_island_on_the_horizon_arrives_there()
    {
        Draggable bear = Toy("teddy-bear");
        Finger finger = Hold(bear, Part<Transform>("To SkullIsland").PositionXY);
        AwaitRoom(SkullIsland.Definition);
        finger.Up();
        WaitSeconds(2);
        Assert.True(Toy("teddy-bear").GameObject.IsActiveInHierarchy);
        Enter(PirateBay.Definition);
        Assert.DoesNotContain(All<Draggable>(includeInactive: true), toy => toy.Name == "teddy-bear");
    }

    private void AssertStays(Transform part)
    {
        Vector2 before = part.LocalXY;
        WaitSeconds(1);
        Assert.Equal(before, part.LocalXY);
    }
}
