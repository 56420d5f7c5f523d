using Content;
using Content.Cooking;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

public class ToasterTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddFurniture("Worktop", 640, 640).AddToaster(0, 0);
        room.AddToy(Foods.Croissant, 200, 740);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void It_pops_once_even_if_the_child_left_meanwhile(bool leaves)
    {
        Tap("Toaster");
        Assert.True(IsShown("toaster-toasting"));
        if (leaves) LeaveAndComeBack();
        WaitSeconds(8);

        Assert.Single(All<Draggable>(), toy => toy.Name.StartsWith("toast"));
        Assert.True(IsShown("toaster-idle"));
    }

    [Theory, InlineData(1), InlineData(2)]
    public void It_toasts_whatever_food_is_put_in_however_often_it_is_pressed(int presses)
    {
        Carry(Toy("croissant"), 640, 560);
        Assert.Equal("Inside", Toy("croissant").Transform.Parent!.Name);

        for (int press = 0; press < presses; press++)
        {
            Tap("Toaster");
            WaitSeconds(0.7f);
        }
        WaitSeconds(6);

        Assert.False(Part<Grill>("Toaster").isGrillOn);
        FoodItem croissant = Assert.Single(All<Draggable>()).GetRequiredComponent<FoodItem>();
        Assert.True(croissant.isCooked);
        Assert.False(croissant.isBurned);
        Assert.False(croissant.IsChildOf(Part<Transform>("Toaster")));
        Assert.True(croissant.Transform.X < Part<Transform>("Toaster").X - 0.6f, "It lies before the toaster, as if it stuck to that.");
    }
}
