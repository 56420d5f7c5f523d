using Content;
using Content.Castle;
using Content.Water;

namespace Play;

/// <summary>
/// Tests the chimney that blows large bubbles, one after another. A person or thing that is put into a bubble rises with it, and falls down
/// when it pops: at the top, or at a tap.
/// </summary>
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
        AssertRocketRises();
        WaitUntil(() => Inside.Count == 0, maxSeconds: 12); // the bubble pops at the top
        AssertRocketIsOnFloor();

        AssertRocketRises();
        PopBubble();
        AssertRocketIsOnFloor();

        void AssertRocketRises()
        {
            AssertFitsIntoBubble("rocket");
            float start = Toy("rocket").Transform.Y;
            WaitSeconds(1);
            Assert.True(Toy("rocket").Transform.Y > start + 0.1f);
        }

        void AssertRocketIsOnFloor()
        {
            WaitSeconds(2);
            Assert.Equal(0, Inside.Count);
            Assert.InRange(Toy("rocket").GetLowestPoint, 0, 2);
            Assert.NotNull(Reach.FindTouchableSpot(Toy("rocket")));
        }
    }

    [Fact]
    public void What_rides_when_the_child_leaves_is_back_in_its_first_place()
    {
        AssertFitsIntoBubble("rocket");
        LeaveAndComeBack();
        Assert.Equal(0, Inside.Count);
        Assert.Equal(0, Bubble.LocalScale.X); // there is no bubble yet

        WaitUntil(() => Toy("rocket").IsActiveAndEnabled, maxSeconds: 60); // it comes back after a while
        WaitSeconds(2);
        Assert.Equal(Here.Place.Point(300, 0).X, Toy("rocket").Transform.X, 0.1f);
        AssertFitsIntoBubble("rocket");
    }

    [Fact]
    public void Bubbles_go_on_rising_after_a_pause()
    {
        AssertFitsIntoBubble("rocket");
        PauseAndResume();
        AssertFitsIntoBubble("Dad");
    }

    [Fact]
    public void It_swells_for_somebody_and_lets_them_down_before_the_child_leaves()
    {
        AssertFitsIntoBubble("Dad");
        Rect dad = Toy("Dad").CalculateBoundsFromRenderers();
        float bubbleWidth = Part<SpriteRenderer>("Bubble/bubble-front").Bounds.Size.X;
        Assert.True(bubbleWidth > MathF.Max(dad.Width, dad.Height));
        PopBubble();
        WaitSeconds(2);
        Assert.InRange(Toy("Dad").GetLowestPoint, 0, 2);

        // The next bubble has its usual size again.
        AssertFitsIntoBubble("rocket");
        Assert.Equal(Vector3.One, Part<Transform>("Bubble/bubble-front").LocalScale);
        PopBubble();

        AssertFitsIntoBubble("Dad");
        LeaveAndComeBack();
        WaitSeconds(1);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Dad")));
    }

    [Fact]
    public void What_would_not_grow_back_falls_down_instead()
    {
        AssertFitsIntoBubble("Sewn doll"); // there is only one, and it would be lost with the bubble
        LeaveAndComeBack();
        WaitSeconds(1);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Sewn doll")));
    }

    /// <summary>Waits for the next bubble, and puts a thing or person into it.</summary>
    private void AssertFitsIntoBubble(string thing)
    {
        // Bubbles come many seconds apart. So a finger holds the thing beside the chimney until one has been blown.
        Finger finger = Hold(Toy(thing), Here.Place.Point(400, 300));
        WaitUntil(() => Bubble.LocalScale.X > 0.99f, maxSeconds: 30);
        finger.MoveTo(Bubble.PositionXY, frames: 3).Up();
        WaitSeconds(0.4f);
        Assert.Equal(1, Inside.Count);
    }

    private void PopBubble() => Tap("Bubble/bubble-back");
}
