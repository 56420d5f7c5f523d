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

    [Theory, InlineData(false), InlineData(true)]
    public void Sugar_and_a_stick_make_candy_even_if_the_child_leaves_meanwhile(bool leaves)
    {
        SendEverybodyAway();
        Hold(Supply("Sugar bag"), Part<Zone>("Candy cart/Funnel").Transform.PositionXY + new Vector2(0, 0.5f)).Rest(20).Up();
        Tap("Candy cart/button-green");
        Carry(Supply("Candy stick"), Part<Socket>("Candy cart/Stick"));
        Assert.True(IsShown("Candy cart/sugar-funnel-sugar"));
        if (leaves) LeaveAndComeBack();
        Pass(2.5f);

        Draggable stick = Part<Socket>("Candy cart/Stick").Elements[0].GetRequiredComponent<Draggable>();
        Assert.Equal(1, stick.GetComponentsBelow<SpriteRenderer>()[1].Transform.LocalScale.X, 2);
        Assert.Equal(!leaves, All<AudioSource>().Any(source => source.IsPlaying && source.Clip == Sounds.Cafe.CandyMotor.Value));

        if (leaves) Assert.Equal(0, Travel(() => stick.Transform.X));

        Carry(stick, 2600, 720);
        Assert.False(IsShown("Candy cart/sugar-funnel-sugar"));
        Assert.True(stick.GetRequiredComponent<FoodItem>().IsEnabled);
        Carry(stick, Part<Socket>("Candy cart/Stick"));
        Assert.Equal(0, Part<Socket>("Candy cart/Stick").Count); // it is full already
    }

    private static Socket Pot => Part<Socket>("Cooking pot/Inside");

    /// <summary>The one that stands on its shelf.</summary>
    private static Draggable Supply(string name) =>
        All<ConstantSimpleSpawner>().Select(place => place.GetComponentBelow<Draggable>()).First(item => item?.Name.StartsWith(name) == true)!;
}
