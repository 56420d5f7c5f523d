using Content.Games;
using Content;

namespace Play;

public class SandpitTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddGroundPatch("Beach", 400, 700, 400, 130, Grounds.Sand);
        room.AddToy(Sandpits.Spade, 1000, 740);
    }

    [Fact]
    public void The_spade_digs_wherever_there_is_sand_and_lifts_some_until_a_tap_tips_that_out()
    {
        Finger finger = Hold(Toy("sand-spade"), Here.Place.Point(900, 700));
        WaitSeconds(1);
        Assert.Equal(0, TiltOf(PictureOf("sand-spade")), 1f);

        foreach (float x in new float[] { 300, 500 })
        {
            finger.MoveTo(Here.Place.Point(x, 700), frames: 10);
            WaitSeconds(1);
            Assert.Equal(-40, TiltOf(PictureOf("sand-spade")), 1f);
            AssertNear(Toy("sand-spade").Transform.PositionXY, PictureOf("sand-spade").PositionXY, within: 0.1f);
        }
        Assert.True(IsShown("sand-spade/sand-heap"));
        finger.Up();
        Tap(Toy("sand-spade"));
        Assert.False(IsShown("sand-spade/sand-heap"));
    }
}
