using Content;
using Content.Ways;
using Framework.Custom;

namespace Play;

public class RopeLiftTests() : PropTest(FurnishRoom)
{
    private static readonly float[] _inOrder = [0.336f, 0.336f, 0.336f, 0.498f]; // units that the rope gets longer at each tap

    private static CraneRopeHandler Crane => Find<CraneRopeHandler>();

    private static Transform Basket => Part<Transform>("Shaft/Basket");

    private static void FurnishRoom(Stage room)
    {
        room.AddCrane(300, 470);
        room.AddGroup("Tower", 1000, 520).AddWinch(-170, -214, crankX: 0, crankY: -92).AddFood(Icons.RedApple, height: 38);
        foreach ((int index, CastMember who) in new[] { Cast.Mum, Cast.Poppy, Cast.Bo }.Index()) room.AddPerson(who, 680 + 90 * index, 730);
    }

    [Fact]
    public void Each_tap_on_the_lever_lets_the_hook_down_and_at_last_up_again()
    {
        float top = Crane.hook.Y;
        foreach (float step in _inOrder.Concat(_inOrder.Reverse().Select(way => -way)))
        {
            float before = Crane.hook.Y;
            TapLever();
            WaitSeconds(0.3f);
            TapLever(); // in vain: it is winding
            WaitSeconds(2);
            Assert.Equal(before - step, Crane.hook.Y, 0.01f);
        }
        Assert.Equal(top, Crane.hook.Y, 0.01f);
    }

    [Fact]
    public void Killed_while_the_rope_moves_it_has_its_full_length_and_the_lever_works()
    {
        float top = Crane.hook.Y;
        TapLever();
        WaitSeconds(0.5f);
        Game.Pause();
        Restart();
        Assert.Equal(top - _inOrder[0], Crane.hook.Y, 0.01f);
        TapLever();
        WaitSeconds(2);
        Assert.Equal(top - _inOrder[0] - _inOrder[1], Crane.hook.Y, 0.01f);
    }

    [Fact]
    public void The_harness_fits_whoever_is_in_it()
    {
        Vector2 empty = Crane.harnessTransform.LocalXY;
        foreach ((string who, float size) in new[] { ("Mum", 1f), ("Poppy", 0.75f), ("Bo", 0.5f) })
        {
            Carry(Toy(who), Crane.characterSocket);
            WaitSeconds(1);
            Assert.Equal(size, Crane.harnessTransform.LocalScale.X, 0.001f);
            Vector2 neck = Person(who).socketData.neck!.Transform.PositionXY;
            Assert.True(
                Vector2.Distance(neck, Crane.harnessTransform.PositionXY) < 0.02f,
                $"{who}: {neck} {Crane.harnessTransform.PositionXY} {Person(who).Transform.PositionXY}");

            Carry(Toy(who), 683, 730);
            Assert.Equal((empty, Vector3.One), (Crane.harnessTransform.LocalXY, Crane.harnessTransform.LocalScale));
        }
    }

    [Fact]
    public void Nothing_of_a_baby_is_left_in_the_harness_that_was_called_elsewhere_from_another_place()
    {
        PlaceDefinition bench = Here;
        Vector2 empty = Crane.harnessTransform.LocalXY;
        Carry(Toy("Bo"), Crane.characterSocket);
        Enter(Cellar.Definition);
        CallPerson(Cast.Bo, Here.Place.Point(700, 500));
        Enter(bench);
        Assert.Equal((empty, Vector3.One), (Crane.harnessTransform.LocalXY, Crane.harnessTransform.LocalScale));
    }

    [Fact]
    public void A_turn_of_the_crank_moves_the_basket_between_the_pulley_and_the_sea()
    {
        float start = Basket.LocalY;
        Turn(degrees: -360);
        Assert.InRange(Basket.LocalY, -8.44f, start - 1);
        Turn(degrees: -3600);
        Assert.Equal(-8.44f, Basket.LocalY, 0.001f);
        LeaveAndComeBack();
        Assert.Equal(-8.44f, Basket.LocalY, 0.001f);
        Turn(degrees: 7200);
        Assert.Equal(-0.42f, Basket.LocalY, 0.001f);
        Assert.Single(Part<Socket>("Basket/Inside").Elements);
        Assert.Equal(0, CountPlaying(Sounds.Harbour.Winch));
    }

    [Fact]
    public void What_is_let_go_over_the_front_of_the_basket_lies_in_it()
    {
        RemoveEverybody();
        Carry(Toy("red-apple"), 300, 700);
        Carry(Toy("red-apple"), Basket.PositionXY - new Vector2(0, 1.2f));
        Assert.Single(Part<Socket>("Basket/Inside").Elements);
    }

    private void TapLever() => Tap("Crane/Lever");

    private void Turn(float degrees)
    {
        Transform crank = Part<Transform>("Crank");
        Finger finger = Press(crank.GetComponent<Clickable>()!);
        for (float turned = 0; MathF.Abs(turned) < MathF.Abs(degrees); turned += 24 * MathF.Sign(degrees))
        {
            finger.MoveTo(crank.PositionXY + 0.5f * Vector2.Transform(Vector2.UnitY, Rotations.AboutZ(turned)));
            WaitSeconds(1 / 30f);
        }
        finger.Up();
    }
}
