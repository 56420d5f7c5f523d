using Content;
using Content.Ways;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests the two lifts of the harbour that hang from a rope. Each tap on the lever of the crane lets its hook down by a step, and then up
/// again. People hang in a harness on the hook. The winch has a crank, which a finger turns to move a basket.
/// </summary>
public class RopeLiftTests() : PropTest(FurnishRoom)
{
    // The lowest and the highest position of the basket, in units of the winch's shaft, from the pulley.
    private const float LOWEST_BASKET_Y = -8.44f;
    private const float HIGHEST_BASKET_Y = -0.42f;

    private static readonly float[] _stepsDown = [0.336f, 0.336f, 0.336f, 0.498f]; // units by which each tap lowers the hook

    private static CraneRopeHandler Crane => Find<CraneRopeHandler>();

    private static Transform Basket => Part<Transform>("Shaft/Basket");

    private static void FurnishRoom(Stage room)
    {
        room.AddCrane(300, 470);
        room.AddGroup("Tower", 1000, 520).AddWinch(-170, -214, crankX: 0, crankY: -92).AddFood(Icons.RedApple, height: 38);
        room.AddPerson(Cast.Mum, 680, 730);
        room.AddPerson(Cast.Poppy, 770, 730);
        room.AddPerson(Cast.Bo, 860, 730);
    }

    [Fact]
    public void Each_tap_on_the_lever_lets_the_hook_down_and_at_last_up_again()
    {
        float top = Crane.hook.Y;
        foreach (float step in _stepsDown) AssertTapMovesHookBy(-step);
        foreach (float step in _stepsDown.Reverse()) AssertTapMovesHookBy(step);
        Assert.Equal(top, Crane.hook.Y, 0.01f);

        void AssertTapMovesHookBy(float way)
        {
            float before = Crane.hook.Y;
            TapLever();
            WaitSeconds(0.3f);
            TapLever(); // does nothing, because the rope is still winding
            WaitSeconds(2);
            Assert.Equal(before + way, Crane.hook.Y, 0.01f);
        }
    }

    [Fact]
    public void Killed_while_the_rope_moves_it_has_its_full_length_and_the_lever_works()
    {
        float top = Crane.hook.Y;
        TapLever();
        WaitSeconds(0.5f);
        Game.Pause(); // as a device does before it ends the game
        Restart();
        Assert.Equal(top - _stepsDown[0], Crane.hook.Y, 0.01f);
        TapLever();
        WaitSeconds(2);
        Assert.Equal(top - _stepsDown[0] - _stepsDown[1], Crane.hook.Y, 0.01f);
    }

    [Fact]
    public void The_harness_fits_whoever_is_in_it()
    {
        Vector2 emptyHarness = Crane.harnessTransform.LocalXY;
        AssertFits("Mum", scale: 1);
        AssertFits("Poppy", scale: 0.75f);
        AssertFits("Bo", scale: 0.5f);

        void AssertFits(string person, float scale)
        {
            Carry(Toy(person), Crane.characterSocket);
            WaitSeconds(1);
            Assert.Equal(scale, Crane.harnessTransform.LocalScale.X, 0.001f);
            AssertNear(Person(person).socketData.neck!.Transform.PositionXY, Crane.harnessTransform.PositionXY, within: 0.02f);

            Carry(Toy(person), 683, 730);
            AssertHarnessIsEmpty(emptyHarness);
        }
    }

    [Fact]
    public void Nothing_of_a_baby_is_left_in_the_harness_that_was_called_elsewhere_from_another_place()
    {
        PlaceDefinition bench = Here;
        Vector2 emptyHarness = Crane.harnessTransform.LocalXY;
        Carry(Toy("Bo"), Crane.characterSocket);
        Enter(Cellar.Definition);
        CallPerson(Cast.Bo, Here.Place.Point(700, 500));
        Enter(bench);
        AssertHarnessIsEmpty(emptyHarness);
    }

    [Fact]
    public void A_turn_of_the_crank_moves_the_basket_between_the_pulley_and_the_sea()
    {
        float start = Basket.LocalY;
        TurnCrank(degrees: -360);
        Assert.InRange(Basket.LocalY, LOWEST_BASKET_Y, start - 1);
        TurnCrank(degrees: -3600);
        Assert.Equal(LOWEST_BASKET_Y, Basket.LocalY, 0.001f);
        LeaveAndComeBack();
        Assert.Equal(LOWEST_BASKET_Y, Basket.LocalY, 0.001f);

        TurnCrank(degrees: 7200);
        Assert.Equal(HIGHEST_BASKET_Y, Basket.LocalY, 0.001f);
        Assert.Single(Part<Socket>("Basket/Inside").Elements); // the apple has not fallen out
        Assert.Equal(0, CountPlaying(Sounds.Harbour.Winch)); // the winch is heard only while it turns
    }

    [Fact]
    public void What_is_let_go_over_the_front_of_the_basket_lies_in_it()
    {
        RemoveEverybody();
        Carry(Toy("red-apple"), 300, 700);
        Carry(Toy("red-apple"), Basket.PositionXY - new Vector2(0, 1.2f)); // the basket hangs below its pivot
        Assert.Single(Part<Socket>("Basket/Inside").Elements);
    }

    /// <param name="position">Where the harness hangs from the hook while nobody is in it.</param>
    private static void AssertHarnessIsEmpty(Vector2 position)
    {
        Assert.Equal(position, Crane.harnessTransform.LocalXY);
        Assert.Equal(Vector3.One, Crane.harnessTransform.LocalScale);
    }

    private void TapLever() => Tap("Crane/Lever");

    /// <summary>Turns the crank with a finger that goes round it, in steps of one frame.</summary>
    /// <param name="degrees">How far to turn: to the left if it is positive, which lifts the basket.</param>
    private void TurnCrank(float degrees)
    {
        const float DEGREES_PER_FRAME = 24;
        const float RADIUS = 0.5f; // units from the middle of the crank to the finger

        Transform crank = Part<Transform>("Crank");
        Finger finger = Press(crank.GetComponent<Clickable>()!);
        for (float turned = 0; MathF.Abs(turned) < MathF.Abs(degrees); turned += DEGREES_PER_FRAME * MathF.Sign(degrees))
        {
            Vector2 direction = Vector2.Transform(Vector2.UnitY, Rotations.AboutZ(turned));
            finger.MoveTo(crank.PositionXY + RADIUS * direction);
            Tick();
        }
        finger.Up();
    }
}
