using Framework.Custom;

namespace Play;

/// <summary>Tests the café's pot, which cooks a dish of three ingredients.</summary>
public class CookingPotTests : CafeTest
{
    private static Socket Pot => Part<Socket>("Cooking pot/Inside");

    /// <param name="leaves">Whether the child leaves and comes back before the pot cooks, and again while it cooks.</param>
    [Theory]
    [InlineData(false, "Pancakes", "flour", "egg", "glass-of-milk")]
    [InlineData(true, "Pancakes", "flour", "egg", "glass-of-milk")]
    [InlineData(false, "Salad", "carrot", "leafy-green", "cucumber")]
    [InlineData(false, "Oops", "flour", "tomato", "carrot")]
    public void The_pot_cooks_what_is_put_into_it_again_and_again(bool leaves, string dish, params string[] ingredients)
    {
        RemoveEverybody();
        for (int round = 0; round < 2; round++)
        {
            foreach (string ingredient in ingredients) Carry(Supply(ingredient), Pot);
            if (leaves) LeaveAndComeBack();
            Assert.Equal(ingredients.Length, Pot.Count);
            Assert.Equal(ingredients.Length, LitLamps());

            Tap("Cooking pot/button-green");
            if (leaves) LeaveAndComeBack();
            WaitSeconds(2);
            Assert.Contains(dish, Assert.Single(Pot.Elements).Name);
            Assert.Equal(0, LitLamps());
            Carry(Pot.Elements[0].GetRequiredComponent<Draggable>(), 2800, 720); // takes the dish out
            Assert.Equal(0, Pot.Count);
        }

        static int LitLamps() => All<SpriteRenderer>()
            .Count(lamp => lamp.Transform.Path.EndsWith("Cooking pot/lamp-ready-on", StringComparison.Ordinal));
    }

    // The pot recognises food by comparing a corner of its picture, so no two foods may look alike there.
    [Fact]
    public void The_pot_takes_no_food_for_another()
    {
        Recipe recipe = Part<DishMaker>("Cooking pot").recipes[0];
        SpriteCompare comparer = Part<SpriteCompare>("Cooking pot");
        comparer.samplingAmmount = recipe.samplingAmmount;
        comparer.spriteSamplingCorner = recipe.samplingCorner;

        const string BITTEN = "-bitten-1";
        Dictionary<string, Picture> pictures = Engine.Game.Current!.Setup.Assets.OfType<Picture>().ToDictionary(picture => picture.Path);
        string[] foods =
            [.. pictures.Keys.Where(name => name.EndsWith(BITTEN, StringComparison.Ordinal)).Select(name => name[..^BITTEN.Length])];
        Assert.True(foods.Length > 100);
        AssertNone(foods.GroupBy(food => DescribeCorner(pictures[food]))
            .Where(lookalikes => lookalikes.Count() > 1)
            .Select(lookalikes => string.Join(" = ", lookalikes)));

        string DescribeCorner(Sprite picture)
        {
            comparer.CompareDimensions(picture, picture); // only called for the dimensions that it notes, so one picture will do
            comparer.UpdateSamplingCorner();
            return comparer.spriteDimensions + string.Concat(comparer.GetPixelBlock(picture).Cast<Color>());
        }
    }
}
