using Content;
using Content.Cooking;
using Content.Fairies;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests of a cauldron, and a stand with a recipe book. Pictures of the things that the open page asks for float above the cauldron. Once
/// the child has thrown all of them in, the cauldron brews for some seconds, and a creature comes out. The moon book has a recipe for a bat
/// and one for a jelly.
/// </summary>
public class PotionCauldronTests() : PropTest(FurnishRoom)
{
    private const float BREWING_SECONDS = CorvelleSecondCauldron.BREWING_SECONDS;

    private static readonly string[] _batRecipe = ["thing-drop", "thing-mushroom", "thing-eyes"];
    private static readonly string[] _jellyRecipe = ["thing-leaves", "thing-glove", "thing-juice"];

    private static CorvelleSecondCauldron Cauldron => Part<CorvelleSecondCauldron>("Cauldron/Pot");

    private static Socket Stand => Part<Socket>("Book stand/Book");

    /// <summary>The pictures above the cauldron: null for each thing that was thrown in. None if there is no book.</summary>
    private static IEnumerable<string?> WantedThings =>
        Cauldron.floatingIngredients.Where(wish => wish.GameObject.IsActiveInHierarchy).Select(wish => wish.Sprite.OrNone()?.Name);

    /// <summary>The creature that has come out of the cauldron last.</summary>
    private static string? Creature => Cauldron.hereSpawner.GetComponentBelow<Draggable>()?.Name;

    /// <summary>The heights of all pictures above the cauldron, added up.</summary>
    private static float HeightOfPictures => Cauldron.floatingIngredients.Sum(wish => wish.Transform.LocalY);

    private static void FurnishRoom(Stage room)
    {
        room.AddPotionCauldron(RecipeBook.Moon, 700, 604);
        room.AddToy(RecipeBook.Frog.New(), 100, 740);
        room.AddToy(Foods.RedApple, 1180, 740);
        foreach ((int i, Picture look) in PotionThings.Ingredients.Values.Index())
            room.AddPotionThing(look, Sounds.Tap.Pop, 240 + 150 * i, 740);
    }

    [Fact]
    public void Both_pages_of_a_book_call_their_creature_and_then_it_drops_off()
    {
        Assert.Equal(_batRecipe, WantedThings);
        ThrowIn("thing-juice", "red-apple"); // are not in this recipe, and only splash
        Assert.Equal(_batRecipe, WantedThings);
        ThrowIn(_batRecipe[..2]);
        Assert.Equal([null, null, "thing-eyes"], WantedThings);

        // While the cauldron brews, the book can't be taken or exchanged.
        ThrowIn("thing-eyes");
        Assert.Null(Reach.FindTouchableSpot(Toy("book-moon")));
        Carry(Toy("book-frog"), Stand);
        Assert.True(Stand.IsHoldingMe(Toy("book-moon").GameObject));

        // The bat comes, and the book turns to its second page, which has the number 0.
        WaitSeconds(BREWING_SECONDS);
        Assert.Equal("creature-bat", Creature);
        Assert.Equal(0, Cauldron.pageNumber);
        Assert.Equal(_jellyRecipe, WantedThings);

        ThrowIn(_jellyRecipe);
        WaitSeconds(BREWING_SECONDS);
        Assert.Equal("creature-jelly", Creature);
        Assert.Equal(0, Stand.Count);
        Assert.Empty(WantedThings);

        // The stand takes no book whose creatures are both out.
        Carry(Toy("book-moon"), Stand);
        Assert.Equal(0, Stand.Count);
    }

    [Fact]
    public void A_tap_turns_the_page_and_another_book_may_be_read()
    {
        Tap(Toy("book-moon"));
        Assert.Equal(_jellyRecipe, WantedThings);
        Restart();
        Tap(Toy("book-moon"));
        Assert.Equal(_batRecipe, WantedThings);

        // A book that is taken off in the middle of a recipe begins it anew later.
        ThrowIn("thing-drop");
        Carry(Toy("book-frog"), Stand);
        Assert.Equal(["thing-juice", "thing-eyes", "thing-leaves"], WantedThings);
        Carry(Toy("book-moon"), Stand);
        ThrowIn(_batRecipe[1..]); // all but the drop
        Assert.False(Cauldron.isPreparingToSummon);
    }

    [Fact]
    public void Left_at_any_moment_it_goes_on_where_it_was()
    {
        float height = HeightOfPictures;
        ThrowIn(_batRecipe[..2]);
        Restart();
        Assert.Equal([null, null, "thing-eyes"], WantedThings);
        Assert.Equal(height, HeightOfPictures, 0.1f); // a return while the pictures bob doesn't lift them

        ThrowIn("thing-eyes");
        WaitSeconds(3);
        Restart();
        ThrowIn("thing-drop"); // does nothing, as the cauldron is shut while it brews
        WaitSeconds(BREWING_SECONDS + 0.5f);
        Assert.Equal("creature-bat", Creature);
        Tap(Toy("book-moon"));
        Assert.Equal(_jellyRecipe, WantedThings); // the page that is done stays shut
        ThrowIn(_jellyRecipe);
        WaitSeconds(BREWING_SECONDS);
        Assert.Equal("creature-jelly", Creature);
    }

    [Fact]
    public void A_creature_that_was_thrown_away_can_be_cooked_again()
    {
        ThrowIn(_batRecipe);
        WaitSeconds(BREWING_SECONDS);
        Toy("creature-bat").DestroyMe();
        WaitSeconds(40); // until the bat is back in the cauldron

        Tap(Toy("book-moon"));
        Assert.Equal(_batRecipe, WantedThings);
        ThrowIn(_batRecipe);
        WaitSeconds(BREWING_SECONDS);
        Assert.Equal("creature-bat", Creature);
    }

    [Fact]
    public void A_book_that_a_finger_rests_on_while_the_last_thing_falls_in_can_still_be_read()
    {
        ThrowIn(_batRecipe[..2]);
        Finger finger = Press(Toy("book-moon"));
        ThrowIn("thing-eyes");
        finger.MoveTo(Board.Point(100, 500), frames: 10).Up();
        WaitSeconds(BREWING_SECONDS + 1);

        // Either the finger has taken the book along, and the bat hasn't come, or the book has stayed. Both are right.
        if (Stand.Count == 0) Carry(Toy("book-moon"), Stand);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("book-moon")));
        Assert.Equal(Creature is null ? _batRecipe : _jellyRecipe, WantedThings);
    }

    private void ThrowIn(params string[] things)
    {
        foreach (string thing in things)
        {
            WaitUntil(() => Reach.FindTouchableSpot(Toy(thing)) is not null); // a thing comes back soon after it was used up
            Carry(Toy(thing), Cauldron.ingredientSockets);
        }
    }
}
