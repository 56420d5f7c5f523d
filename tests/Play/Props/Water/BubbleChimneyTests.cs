using Content;
using Content.Castle;
using Content.Water;

namespace Play;

public class BubbleChimneyTests() : PropTest(FurnishRoom)
{
    private static Transform Bubble => Part<Transform>("Launcher/Bubble");

    private static Socket Inside => Part<Socket>("Launcher/Bubble/Inside");

    private static void FurnishRoom(Stage room)
    {
        room.AddBubbleChimney(683, 606);
        room.AddToy(Icons.Rocket, Stuff.Plastic, 300, 740, height: 70);
        room.AddPerson(Cast.Dad, 1000, 740);
        room.AddToy(SewingMachines.Doll(0, 0).NeverComesBack().Named("Sewn doll"), 150, 740);
    }

    [Fact]
    public void What_is_put_into_a_bubble_rides_up_until_it_pops_and_falls_down()
    {
        for (int ride = 0; ride < 2; ride++)
        {
            PutIntoBubble("rocket");
            float low = Toy("rocket").Transform.Y;
            WaitSeconds(1);
            Assert.True(Toy("rocket").Transform.Y > low + 0.1f);
            if (ride == 0) WaitUntil(() => Inside.Count == 0, maxSeconds: 12); // at the top
            else Tap("Bubble/bubble-back");
            WaitSeconds(2);
            Assert.Equal(0, Inside.Count);
            Assert.InRange(Toy("rocket").GetLowestPoint, 0, 2);
            Assert.NotNull(Reach.FindTouchableSpot(Toy("rocket")));
        }
    }

    [Fact]
    public void What_rides_when_the_child_leaves_is_back_in_its_first_place()
    {
        PutIntoBubble("rocket");
        LeaveAndComeBack();
        Assert.Equal((0, 0), (Inside.Count, Bubble.LocalScale.X));
        WaitUntil(() => Toy("rocket").IsActiveAndEnabled, maxSeconds: 60);
        WaitSeconds(2);
        Assert.Equal(Here.Place.Point(300, 0).X, Toy("rocket").Transform.X, 0.1f);
        PutIntoBubble("rocket");
    }

    [Fact]
    public void Bubbles_go_on_rising_after_a_pause()
    {
        PutIntoBubble("rocket");
        PauseAndResume();
        PutIntoBubble("Dad");
    }

    [Fact]
    public void It_swells_for_somebody_and_lets_them_down_before_the_child_leaves()
    {
        PutIntoBubble("Dad");
        Rect dad = Toy("Dad").CalculateBoundsFromRenderers();
        Assert.True(Width() > MathF.Max(dad.Width, dad.Height));
        Tap("Bubble/bubble-back");
        WaitSeconds(2);
        Assert.InRange(Toy("Dad").GetLowestPoint, 0, 2);

        PutIntoBubble("rocket");
        Assert.Equal(Vector3.One, Part<Transform>("Bubble/bubble-front").LocalScale);
        Tap("Bubble/bubble-back");
        PutIntoBubble("Dad");
        LeaveAndComeBack();
        WaitSeconds(1);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Dad")));

        static float Width() => Part<SpriteRenderer>("Bubble/bubble-front").Bounds.Size.X;
    }

    [Fact]
    public void What_would_not_grow_back_falls_down_instead()
    {
        PutIntoBubble("Sewn doll");
        LeaveAndComeBack();
        WaitSeconds(1);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Sewn doll")));
    }

    private void PutIntoBubble(string toy)
    {
        Finger finger = Hold(Toy(toy), Here.Place.Point(400, 300));
        WaitUntil(() => Bubble.LocalScale.X > 0.99f, maxSeconds: 30);
        finger.MoveTo(Bubble.PositionXY, frames: 3).Up();
        WaitSeconds(0.4f);
        Assert.Equal(1, Inside.Count);
    }
}
