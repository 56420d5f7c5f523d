using Content;
using Content.Cooking;

namespace Play;

public class ToasterTests() : PropTest(Bench)
{
    private static void Bench(Stage room) => room.Stand("Worktop", 640, 640).AddToaster(0, 0);

    [Theory, InlineData(false), InlineData(true)]
    public void It_pops_once_even_if_the_child_left_meanwhile(bool leaves)
    {
        Tap("Toaster");
        Assert.True(IsShown("toaster-toasting"));
        if (leaves) LeaveAndComeBack();
        Pass(8);

        Assert.StartsWith("toast", Assert.Single(All<Draggable>()).Name);
        Assert.True(IsShown("toaster-idle"));
    }
}
