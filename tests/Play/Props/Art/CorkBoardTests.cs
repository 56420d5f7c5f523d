using Content;
using Content.Art;
using Framework.Custom;

namespace Play;

public class CorkBoardTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddCorkBoard(683, 250).AddDrawing(Content.Pictures.Studio.DrawingFish, 0);

    [Fact]
    public void A_drawing_that_was_thrown_away_grows_back_with_its_pin_at_the_top()
    {
        WaitSeconds(1);
        Vector3 top = PinPosition();
        Draggable drawing = Toy("drawing-fish");
        drawing.DestroyMe();
        drawing.TryToRespawn(force: true);
        WaitSeconds(1);
        AssertNear(top, PinPosition(), within: 0.02f);

        static Vector3 PinPosition() => Find<PhotoPinSpawner>().photoPinPairs.Single().pin.Transform.Position;
    }
}
