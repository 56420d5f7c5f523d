using Content;

namespace Play;

public class FallingOverTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddFurniture("Table", 683, 690).AddShelf(-200, 200, -150);
        room.AddToy(Pictures.Harbour.Oar, Stuff.Wood, 300, 690).FallsOver();
        room.AddToy(Pictures.Harbour.Oar, Stuff.Wood, 1200, 690).Named("Leaning left").FallsOver().Leaning(-68);
    }

    [Theory]
    [InlineData(300, 640)] // on the floor
    [InlineData(683, 400)] // on the table
    public void What_lies_there_lies_there_still_when_a_finger_has_slipped_on_it(float x, float y)
    {
        Draggable oar = Toy("oar");
        Carry(oar, x, y);
        Vector3 at = oar.Transform.Position;

        SlipOn(oar);

        AssertNear(at, oar.Transform.Position, 0.04f);
    }

    [Fact]
    public void What_leans_to_the_left_falls_to_the_left_and_stays_so()
    {
        Draggable oar = Toy("Leaning left");
        for (int i = 0; i < 2; i++)
        {
            SlipOn(oar);
            Assert.Equal(90, TiltOf(oar), 0.1f);
        }
    }

    private void SlipOn(Draggable toy)
    {
        Finger finger = Press(toy);
        finger.MoveTo(finger.WorldPoint + new Vector2(0.03f, 0)).Rest().Up();
        WaitSeconds(0.5f);
    }
}
