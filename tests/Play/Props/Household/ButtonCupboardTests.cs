using Content;
using Content.Household;

namespace Play;

public class ButtonCupboardTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddButtonCupboard(683, 640);

    [Fact]
    public void Its_door_can_be_opened_and_shut_over_and_over_and_hides_the_button_behind_it()
    {
        for (int time = 0; time < 2; time++)
        {
            Assert.Null(Reach.FindTouchableSpot(Part<Clickable>("button-red")));
            Tap("button-cupboard-door-closed");
            Assert.NotNull(Reach.FindTouchableSpot(Part<Clickable>("button-red")));
            Tap("button-cupboard-door-open");
        }
    }
}
