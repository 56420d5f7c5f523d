using Content;
using Content.Household;

namespace Play;

public class IroningBoardTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddIroningBoard(640, 640).AddIron(40);

    [Fact]
    public void An_iron_steams_over_the_board_and_faces_the_way_it_is_pushed()
    {
        Draggable iron = Toy("iron");
        Vector2 over = Part<Transform>("Ironing board/Ironing").PositionXY + new Vector2(0, 1.6f);
        Finger finger = Hold(iron, over);
        Assert.True(IsShown("Ironing/Stream"));

        foreach (int way in new int[] { -1, 1, -1 })
        {
            finger.MoveTo(over + new Vector2(0.6f * way, 0), frames: 4);
            Assert.Equal(way, MathF.Sign(iron.Transform.LocalScale.X));
        }
        finger.MoveTo(over + new Vector2(0, 2.5f), frames: 4).Rest(4);
        Assert.False(IsShown("Ironing/Stream"));
    }
}
