using Content;
using Content.Cooking;
using Content.Fairies;
using Framework.Custom;

namespace Play;

public class PotionCauldronTests() : PropTest(FurnishRoom)
{
    private static readonly string[] _forBat = ["thing-drop", "thing-mushroom", "thing-eyes"];
    private static readonly string[] _forJelly = ["thing-leaves", "thing-glove", "thing-juice"];

    private static CorvelleSecondCauldron Cauldron => Part<CorvelleSecondCauldron>("Cauldron/Pot");

    private static Socket Stand => Part<Socket>("Book stand/Book");

    private static IEnumerable<string?> Wishes =>
        Cauldron.floatingIngredients.Where(wish => wish.GameObject.IsActiveInHierarchy).Select(wish => wish.Sprite.OrNone()?.Name);

    private static string? InTheBath => Cauldron.hereSpawner.GetComponentBelow<Draggable>()?.Name;

    private static float HeightOfWishes => Cauldron.floatingIngredients.Sum(wish => wish.Transform.LocalY);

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
        Assert.Equal(_forBat, Wishes);
        ThrowIn("thing-juice", "red-apple"); // not in this recipe: they only splash
        Assert.Equal(_forBat, Wishes);
        ThrowIn(_forBat[..2]);
        Assert.Equal([null, null, "thing-eyes"], Wishes);

        ThrowIn("thing-eyes");
        Assert.Null(Reach.FindTouchableSpot(Toy("book-moon"))); // held fast meanwhile
        Carry(Toy("book-frog"), Stand);
        Assert.True(Stand.IsHoldingMe(Toy("book-moon").GameObject));
        WaitSeconds(7);
        Assert.Equal(("creature-bat", 0), (InTheBath, Cauldron.pageNumber));
        Assert.Equal(_forJelly, Wishes);

        ThrowIn(_forJelly);
        WaitSeconds(7);
        Assert.Equal(("creature-jelly", 0), (InTheBath, Stand.Count));
        Assert.Empty(Wishes);
        Carry(Toy("book-moon"), Stand);
        Assert.Equal(0, Stand.Count); // nobody is left in it
    }

    [Fact]
    public void A_tap_turns_the_page_and_another_book_may_be_read()
    {
        Tap(Toy("book-moon"));
        Assert.Equal(_forJelly, Wishes);
        Restart();
        Tap(Toy("book-moon"));
        Assert.Equal(_forBat, Wishes);

        ThrowIn("thing-drop");
        Carry(Toy("book-frog"), Stand);
        Assert.Equal(["thing-juice", "thing-eyes", "thing-leaves"], Wishes);
        Carry(Toy("book-moon"), Stand);
        ThrowIn(_forBat[1..]);
        Assert.False(Cauldron.isPreparingToSummon); // taken off half-way, it asks for all of it again
    }

    [Fact]
    public void Left_at_any_moment_it_goes_on_where_it_was()
    {
        float height = HeightOfWishes;
        ThrowIn(_forBat[..2]);
        Restart();
        Assert.Equal([null, null, "thing-eyes"], Wishes);
        Assert.Equal(height, HeightOfWishes, 0.1f); // they were bobbing, and don't creep up

        ThrowIn("thing-eyes");
        WaitSeconds(3);
        Restart();
        ThrowIn("thing-drop"); // its mouth is shut meanwhile
        WaitSeconds(7.5f);
        Assert.Equal("creature-bat", InTheBath);
        Tap(Toy("book-moon"));
        Assert.Equal(_forJelly, Wishes); // the page that is done stays shut
        ThrowIn(_forJelly);
        WaitSeconds(7);
        Assert.Equal("creature-jelly", InTheBath);
    }

    [Fact]
    public void A_creature_that_was_thrown_away_can_be_cooked_again()
    {
        ThrowIn(_forBat);
        WaitSeconds(7);
        Toy("creature-bat").DestroyMe();
        WaitSeconds(40);
        Tap(Toy("book-moon"));
        Assert.Equal(_forBat, Wishes);
        ThrowIn(_forBat);
        WaitSeconds(7);
        Assert.Equal("creature-bat", InTheBath);
    }

    [Fact]
    public void A_book_that_a_finger_rests_on_while_the_last_thing_falls_in_can_still_be_read()
    {
        ThrowIn(_forBat[..2]);
        Finger finger = Press(Toy("book-moon"));
        ThrowIn("thing-eyes");
        finger.MoveTo(Board.Point(100, 500), frames: 10).Up();
        WaitSeconds(8);
        if (Stand.Count == 0) Carry(Toy("book-moon"), Stand);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("book-moon")));
        Assert.Equal(InTheBath is null ? _forBat : _forJelly, Wishes);
    }

    private void ThrowIn(params string[] things)
    {
        foreach (string thing in things)
        {
            WaitUntil(() => Reach.FindTouchableSpot(Toy(thing)) is not null); // it comes back soon after it was used up
            Carry(Toy(thing), Cauldron.ingredientSockets);
        }
    }
}
