using Content;
using Content.Shops;

namespace Play;

public class ToyMachineTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddToyMachine(683, 620);

    [Fact]
    public void What_drops_from_a_shelf_comes_out_and_is_on_show_again_later()
    {
        Tap("vending-button-star");
        Tap("vending-button-star");
        Tap("vending-button-star"); // that shelf is empty
        WaitSeconds(0.6f);
        Assert.Equal(["robot(Clone)", "soccer-ball(Clone)"], All<Draggable>().Select(toy => toy.Name).Order());
        Assert.All(All<Draggable>(), toy => Assert.True(toy.GetLowestPoint < Part<Transform>("Vending machine").Y));
        WaitSeconds(3);
        Assert.True(IsShown("Window/Robot") && IsShown("Window/Ball"));
    }

    [Theory]
    [InlineData(0.2f)] // it falls
    [InlineData(1)] // it is hidden
    public void Leaving_meanwhile_loses_nothing(float moment)
    {
        Tap("vending-button-heart");
        WaitSeconds(moment);
        LeaveAndComeBack();
        Assert.Single(All<Draggable>());
        WaitSeconds(3);
        Assert.True(IsShown("Window/Yo-yo"));
        Tap("vending-button-heart");
        WaitSeconds(1);
        Assert.Equal(2, All<Draggable>().Count);
    }
}
