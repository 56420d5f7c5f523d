using Content;
using Content.Cooking;
using Content.Toys;
using Framework.Actions;
using Framework.Extensions;

namespace Play;

public class ToyKindTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        ToyKind[] kinds =
            [Foods.Custard, Foods.Fish, Beverages.Teapot, Beverages.BeverageBox, CuddlyToys.Crab, CuddlyToys.Turtle, CuddlyToys.Rabbit];
        foreach ((int i, ToyKind kind) in kinds.Index()) room.AddToy(kind, 200 + i * 140, 720);
        room.AddToy(Foods.RedApple with { Look = Icons.Banana }, 60, 740);
    }

    [Fact]
    public void Custard_jiggles_a_fish_splashes_a_teapot_whistles_and_juice_is_slurped()
    {
        (string, SoundAsset)[] voices =
        [
            ("custard", Sounds.Tap.Jiggle), ("fish", Sounds.Animal.Fish), ("teapot", Sounds.Kitchen.Kettle),
            ("beverage-box", Sounds.Food.Slurp),
        ];
        foreach ((string name, SoundAsset voice) in voices)
        {
            Press(Toy(name)).Up();
            WaitUntil(() => CountPlaying(voice) == 1, maxSeconds: 0.5f);
        }
    }

    [Fact]
    public void A_kind_with_another_picture_has_the_bites_and_the_juice_of_that()
    {
        Draggable varied = Toy("banana");
        Assert.Equal(BittenPictures.StagesOf(Icons.Banana).Select(picture => picture.Value),
            varied.GetRequiredComponent<ActionSpriteAnimator>().sprites);
        Assert.Equal(Foods.Banana.Template("Banana").Value.GetRequiredComponent<DataHolderColor>().values,
            varied.GetRequiredComponent<DataHolderColor>().values);
    }

    [Theory, InlineData("crab", true), InlineData("turtle", true), InlineData("rabbit", false)]
    public void A_crab_and_a_turtle_walk_aside_at_a_tap(string name, bool walks)
    {
        Press(Toy(name)).Up();
        Assert.Equal(walks, MeasureMovement(() => PictureOf(name).X) > 0.2f);
    }
}
