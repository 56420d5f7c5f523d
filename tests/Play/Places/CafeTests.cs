using Content;
using Framework.Extensions;

namespace Play;

public class CafeTests() : PlaceTest(Cafe.Definition)
{
    [Theory]
    [InlineData(false, "Pancakes", "flour", "egg", "glass-of-milk")]
    [InlineData(true, "Pancakes", "flour", "egg", "glass-of-milk")] // the child leaves while it cooks
    [InlineData(false, "Salad", "carrot", "leafy-green", "cucumber")]
    [InlineData(false, "Oops", "flour", "tomato", "carrot")]
    public void The_pot_cooks_what_is_put_into_it_again_and_again(bool leaves, string dish, params string[] ingredients)
    {
        SendEverybodyAway();
        for (int round = 0; round < 2; round++)
        {
            foreach (string ingredient in ingredients) Carry(Supply(ingredient), Pot);
            Assert.Equal(3, Pot.Count);

            Tap("Cooking pot/button-green");
            if (leaves) LeaveAndComeBack();
            Pass(2);
            Assert.Contains(dish, Assert.Single(Pot.Elements).Name);
            Carry(Pot.Elements[0].GetRequiredComponent<Draggable>(), 2800, 720);
            Assert.Equal(0, Pot.Count);
        }
    }

    private static Socket Pot => Part<Socket>("Cooking pot/Inside");

    /// <summary>The one that stands on its shelf.</summary>
    private static Draggable Supply(string name) =>
        All<ConstantSimpleSpawner>().Select(place => place.GetComponentBelow<Draggable>()).First(item => item?.Name.StartsWith(name) == true)!;
}
