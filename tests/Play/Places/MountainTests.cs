using Content;
using Framework.Extensions;

namespace Play;

public class MountainTests() : PlaceTest(Mountain.Definition)
{
    [Fact]
    public void Every_fish_out_of_the_hole_in_the_ice_can_be_eaten()
    {
        Clickable hole = Part<Clickable>("Fishing hole");
        for (int i = 0; i < 12; i++)
        {
            Finger finger = Press(hole);
            finger.MoveTo(finger.WorldPoint + new Vector2(i % 2 == 0 ? 2 : -2, 1)).Rest(2).Up();
            Pass(0.5f);
        }

        List<Draggable> caught = All<Draggable>().FindAll(thing => thing.Name.EndsWith("fish(Clone)"));
        Assert.NotEmpty(caught);
        Assert.All(caught, fish => Assert.NotNull(fish.GetComponent<FoodItem>()));
    }
}
