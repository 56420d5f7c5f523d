using Content;

namespace Play;

/// <summary>Tests the curtains of the living room's window, which a finger taps or pulls.</summary>
public class CurtainTests() : PlaceTest(LivingRoom.Definition)
{
    [Fact]
    public void Curtains_wobble_the_very_first_time_that_they_are_drawn()
    {
        Transform drawn = Part<Transform>("Left window/Curtains/Drawn");
        Matrix4x4 shapeAtRest = drawn.LocalToWorld; // a wobble stretches and squeezes the curtains

        Press(Part<Clickable>("curtain-left-open")).Up();

        WaitUntil(() => drawn.LocalToWorld != shapeAtRest, maxSeconds: 0.5f);
        WaitUntil(() => drawn.LocalToWorld == shapeAtRest, maxSeconds: 2);
    }

    [Fact]
    public void Curtains_go_the_way_that_a_finger_pulls_them_and_the_room_stays()
    {
        PullToTheRight("curtain-left-open");
        Assert.True(IsShown("curtain-left-half"));
        PullToTheRight("curtain-left-half"); // the left curtain can't go further to the right
        Assert.True(IsShown("curtain-left-half"));
        PullToTheRight("curtain-right-half"); // opens both again
        Assert.True(IsShown("curtain-left-open"));

        void PullToTheRight(string curtain)
        {
            Finger finger = Press(Part<Clickable>(curtain));
            float viewX = Camera.Main!.Transform.X;
            finger.MoveTo(finger.WorldPoint + new Vector2(1.5f, 0), frames: 10).Rest().Up();
            WaitSeconds(0.3f);
            Assert.Equal(viewX, Camera.Main.Transform.X);
        }
    }

    [Fact]
    public void A_finger_that_pulls_on_beyond_the_curtains_slides_the_room()
    {
        Finger finger = Press(Part<Clickable>("curtain-left-open"));
        float viewX = Camera.Main!.Transform.X;
        finger.MoveTo(finger.WorldPoint - new Vector2(4, 0), frames: 20).Up();
        Assert.True(Camera.Main.Transform.X > viewX + 1);
    }
}
